/*
 * Checks, by reflection and by reading the game's source text, agreements that the compiler leaves
 * open. GameTypes supplies the types: one test matches dialogs with templates by name, another
 * opens dialogs in a running game and presses their ways out. The last finds pool calls in the
 * sources with TakenWithoutFallBack and makes the same calls against the real pools. The tests
 * share no state, as each starts a host or a game of its own.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Core;
using Features.GamePass;
using Features.NudgeFeature;
using UI.Modals;
using Veltrane;

namespace Tests.Shell;

/// <summary>Mistakes between code and what it takes for granted, which the game itself would pass over in silence.</summary>
public partial class WiringTests
{
    private static Type[] GameTypes => typeof(Modal).Assembly.GetTypes();

    [Fact]
    public void Every_dialog_has_its_template()
    {
        using var host = new GameHost();
        // Templates are looked up by the bare name of the type. The right side of the condition
        // runs only if the left found one, so a missing template is reported and not fetched.
        Assert.Empty(
            from type in GameTypes
            where type.IsSubclassOf(typeof(Modal)) && !type.IsAbstract
            where !Lantern.Templates.Has(type.Name) || !Lantern.Templates.Get(type.Name).Has(type)
            select type.Name);
    }

    /// <summary>Hardly any of them is told here what it is about: a dialog that could not be filled can be left all the same.</summary>
    [Fact]
    public void Every_dialog_closes_by_its_cross_and_by_the_button_that_declines()
    {
        // These buttons do more, with what the dialog has been told.
        Type[] others =
        [
            typeof(GamePassIntroModal), typeof(NudgePopupModal), typeof(ProbabilityBreakdownModal), typeof(PromotionConfirmationModal),
            typeof(SpecialOfferConfirmationModal), typeof(SupportUpdateModal), typeof(TradeModal),
        ];
        Func<Modal, Button?>[] waysOut =
            [dialog => dialog.GetAllInChildren<Button>().Find(button => button.Object.Name == "Close"), dialog => dialog.NegativeButton];
        using var game = new WholeGame(day: 12, at: Festivities.Regatta);
        MethodInfo show = typeof(ScreenManager).GetMethod(nameof(ScreenManager.ShowModal))!;
        List<string> stuck = [];
        foreach (Type type in GameTypes.Where(type => type.IsSubclassOf(typeof(Modal)) && !type.IsAbstract).Except(others))
        {
            // The dialog is opened anew for each way out, since the first press is expected to
            // have closed it.
            foreach (Func<Modal, Button?> wayOut in waysOut)
            {
                var dialog = (Modal)show.MakeGenericMethod(type).Invoke(game.Screens, [true])!;
                game.Host.Step();
                Button? button = wayOut(dialog);
                button?.Press();
                game.Host.Step();
                if (!dialog.Exists()) continue;
                // A dialog that lacks this button does not count as stuck. It is closed from here
                // like the stuck ones, so that the next round begins without it.
                if (button is not null) stuck.Add($"{type.Name}: {button.Object.Name}");
                dialog.Close();
                game.Host.Step();
            }
        }
        Assert.Equal([], stuck);
    }

    [Fact]
    public void Every_event_that_is_taken_from_its_pool_has_one()
    {
        using var game = new WholeGame();
        MethodInfo take = typeof(IEventPools).GetMethod(nameof(IEventPools.GetEventFromPool))!;
        // A name that belongs to no pooled type yields an empty group, so such a call is passed
        // over.
        ILookup<string, Type> events = GameTypes.Where(type => type.IsAssignableTo(typeof(IPooledEvent))).ToLookup(type => type.Name);
        Assert.Empty(
            from file in Sources.OfGame
            from Match call in TakenWithoutFallBack().Matches(File.ReadAllText(file))
            from type in events[call.Groups[1].Value]
            where take.MakeGenericMethod(type).Invoke(game.Get<IEventPools>(), null) is null
            select $"{Path.GetFileName(file)}: {type.Name}");
    }

    /// <summary>
    /// Matches GetEvent&lt;Foo&gt;() and captures Foo, but not GetEvent&lt;Foo&gt;() ?? other,
    /// where the caller is ready for null.
    /// </summary>
    [GeneratedRegex(@"Get(?:Event|Action)<(\w+)>\(\)(?!\s*\?\?)")]
    private static partial Regex TakenWithoutFallBack();
}
