/*
 * Follows one conversation with the support desk from the first letter through a reload and a
 * restart. The sheet shows the text, HelpshiftManager counts the unread answers, and UserService
 * holds the state that is saved. The steps build on one another, so their order and the waiting
 * times matter.
 */
using Server;
using Services;
using Services.SupportDesk;
using UI.Modals;
using Veltrane;

namespace Tests.Services;

public class SupportDeskTests
{
    [Fact]
    public void The_desk_answers_by_itself_and_the_answer_is_unread_until_it_is_seen_also_after_a_start_anew()
    {
        using var game = new WholeGame();
        var desk = game.Get<HelpshiftManager>();
        game.Show<OutreachMessageModal>(letter => letter.SetMessage("All well?", desk));
        game.Tap("Respond", "SheetInput");
        game.Host.Type("The ducks <b>bite</b>.");
        game.Tap("SheetChoice0");
        game.Host.Picture("support_desk");
        Assert.DoesNotContain("The desk: ", game.Sheet!.Text.Phrase);
        // Half a sentence is typed before the answer arrives. It must still be there when the
        // answer changes the sheet, so that the message sent ends in "And the geese."
        game.Host.Type("And ");
        game.Host.Run(21);
        game.Host.Picture("support_desk_answered");
        Assert.Contains("The desk: ", SceneObject.FindAny<SheetView>()!.GetAllInChildren<Label>().Select(label => label.Text).First(text => text.Contains("bite")));
        game.Host.Type("the geese.");
        game.Tap("SheetChoice0");
        Assert.EndsWith("You: And the geese.", game.Sheet!.Text.Phrase);
        game.Tap("SheetClose");
        HelpShiftData told = UserService.Instance.GetHelpShiftDataObject();
        Assert.Equal(("started", "True"), (told.HelpShiftConversationState, told.HelpShiftIssueState));

        Scenes.Load("scene_loading");
        game.Host.Run(0.2);
        game.Host.AwaitGame();
        List<(int Told, int Kept)> counts = [];
        // Notes the number in the event beside the manager's own count at that moment.
        game.Get<IActionManager>().SubscribeEventListener<SupportDeskMessageReceivedEvent>(news => counts.Add((news.MessageCount, desk.UnreadMessageCount)));
        game.Host.Run(27);
        // Nine events in 27 seconds are one every three seconds. Only one of them may announce a
        // message while the manager still counts none.
        Assert.Equal(9, counts.Count);
        Assert.Single(counts, (1, 0));

        game.Restart();
        desk = game.Get<HelpshiftManager>();
        Assert.Equal(1, desk.UnreadMessageCount);
        desk.ShowConversation();
        // Slightly longer than one such interval, after which the opened conversation must count
        // as read.
        game.Host.Run(3.5);
        Assert.Contains("The ducks <b>bite</b>.", game.Sheet!.Text.Phrase);
        Assert.Equal(0, desk.UnreadMessageCount);
    }
}
