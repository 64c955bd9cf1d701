/*
 * Starts a whole game on a day when several introductions fall due, then closes each window as it
 * comes and compares the collected names with the expected ones.
 */
using Tests.Tutorials;
using UI.Modals;
using Veltrane;

namespace Tests.Ui;

public class WaitingTests
{
    [Fact]
    public void Introductions_that_fall_due_together_come_one_after_another()
    {
        using var game = new WholeGame(
            day: 8, tutorials: true, offers: true, at: new(2026, 1, 7, 9, 0, 0, TimeSpan.Zero),
            prepare: () => PlayerSaveState.Instance.Root.SharedSave.NameChangeIntroShown = false);
        game.Give("mg01_keepsake_duck", 1);
        game.Trigger("sweet");
        game.SkipTutorials();

        List<string> met = [];
        // The loop ends once five seconds pass without a window. Single fails if two exist at
        // once, even an inactive one. The names are sorted, so their sequence is not tested.
        while (game.Host.RunUntil(() => game.Screens.ActiveModal is not null, TimeSpan.FromSeconds(5)))
        {
            met.Add(Assert.Single(SceneObject.FindAll<Modal>(inactive: true)).GetType().Name);
            game.Host.Run(1);
            game.Screens.ActiveModal!.Close();
        }
        Assert.Equal(["CollectionsIntroModal", "CouponSaleOfferModal", "CustomNameIntroModal", "GamePassMapIntroModal", "PromoIntroModal"], met.Order());
    }
}
