/*
 * Shows the game's bars, town and dialogs in the lengthened language and fails with the texts that
 * LongWords.Overflowing finds too long for their labels. The first two tests set up one view and
 * look once. The third gets its dialog types by reflection from Dialogs, so a new Modal that
 * passes the filters there is checked without being listed by hand.
 */
using Core;
using Tests.Ui.Hud;
using Tests.Ui.Main;
using UI.Modals;

namespace Tests.Ui;

/// <summary>Texts stay in their boxes in any language.</summary>
public sealed class LongWordsTests
{
    /// <summary>Those that need to be told nothing.</summary>
    private static IEnumerable<Type> Dialogs =>
        from type in typeof(Modal).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Modal)) && Lantern.Templates.Has(type.Name)
        where type.GetMethods().Count(method => method.Name == nameof(Modal.Initialize)) == 1
        // These need a running pass, and are checked where one is played.
        where type.Namespace != typeof(global::Features.GamePass.GamePass).Namespace
        // And these a running event.
        where !type.IsSubclassOf(typeof(global::UI.Modals.EventModals.FramedEventModal))
        // And these the outside services.
        where !type.IsSubclassOf(typeof(SupportAlertModal))
        select type;

    [Fact]
    public void In_header_footer_and_screens()
    {
        using var bars = new Bars(allOpen: true, language: "XX");
        bars.Game.Give(bars.Coins, 999.99e12);
        bars.Host.Tap("People");
        bars.Host.Run(0.5);
        Assert.Equal([], LongWords.Overflowing());
    }

    [Fact]
    public void In_the_town()
    {
        using var town = new TownScreen();
        // Has to come before Open and Buy, since texts made earlier would not be lengthened.
        LongWords.Speak();
        town.Open().Buy(0);
        town.Host.Run(2);
        Assert.Equal([], LongWords.Overflowing());
    }

    [Fact]
    public void In_every_dialog()
    {
        using var bars = new Bars(language: "XX");
        // Looked up by name alone, which throws if ScreenManager gets a second public ShowModal.
        // The type argument is filled in for each dialog below.
        var show = typeof(ScreenManager).GetMethod(nameof(ScreenManager.ShowModal))!;
        List<string> overflowing = [];
        foreach (Type dialog in Dialogs)
        {
            var shown = (Modal)show.MakeGenericMethod(dialog).Invoke(bars.Screens, [true])!;
            bars.Host.Run(0.5);
            overflowing.AddRange(LongWords.Overflowing());
            shown.Close();
            // Lets the closed dialog go before the next is shown, so its labels aren't found
            // again.
            bars.Host.Step();
        }
        Assert.True(overflowing.Count == 0, string.Join('\n', overflowing));
    }
}
