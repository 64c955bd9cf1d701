/*
 * Plays the small village and records, through a log bound as the notification manager, what is
 * scheduled or called off when the game loses and regains focus. The log keeps growing, so Heard
 * is cleared before each step that is checked.
 */
using Core;
using Services.Notifications;
using Veltrane;

namespace Tests.Model.Content;

public class StageNotificationTests
{
    [Fact]
    public void A_player_who_leaves_is_reminded_to_automate_and_told_when_the_till_is_full()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        var notes = new NotificationLog(except: Zuvirevizuroza.NormalCollectCashRewardReady);
        game.Container.Bind<IZuvirevizurozasManager>(notes);
        NotificationPromptSaveData.Instance!.PromptAccepted = true;
        Leave();
        Assert.Empty(notes.Heard);

        // The first day is left alone.
        game.FinishDay();
        notes.Heard.Clear();
        Leave();
        Assert.Equal(["AutomationAlert in 60", "no MaxOfflineEarningsReached"], notes.Heard);

        notes.Heard.Clear();
        game.Business("bakery").Buy();
        game.Business("bakery").Automate();
        Leave();
        Assert.Equal([$"MaxOfflineEarningsReached in {24 * 3600}"], notes.Heard);

        notes.Heard.Clear();
        // Two causes of silence share the last assertion: first the prompt is not accepted, then
        // it is accepted but the stage has ended.
        NotificationPromptSaveData.Instance.PromptAccepted = false;
        Leave();
        PexilLoader.Instance.EndStage();
        NotificationPromptSaveData.Instance.PromptAccepted = true;
        Leave();
        Assert.Empty(notes.Heard);

        void Leave()
        {
            host.Focus(false);
            host.Focus(true);
        }
    }
}
