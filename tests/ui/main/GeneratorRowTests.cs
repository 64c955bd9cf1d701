using Core;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class GeneratorRowTests : IDisposable
{
    private readonly Street _street = new();

    public void Dispose() => _street.Dispose();

    private GameHost Host => _street.Host;
    private Modal? Dialog => _street.Game.Container.Resolve<ScreenManager>().ActiveModal;

    [Fact]
    public void A_business_opens_by_a_tap_and_is_welcomed_once()
    {
        IGenerator bakery = _street.Business(0);
        GeneratorRow row = _street.Show(0);
        Assert.Equal("GeneratorPanel_" + bakery.generatorData.id, row.Object.Name);
        Assert.Equal((true, false), (row.BuyButton.Object.ActiveInTree, row.UpgradeButton.Object.ActiveInTree));
        Host.Picture("row_for_sale");

        Host.Tap(row.Object.Name + "/Overlay/PrepurchaseDisplay/Content/PrepurchaseBackgroundBottom/BuyButton");
        Assert.Equal((1, false, true), (bakery.generatorSavedData.generatorUnit, row.BuyButton.Object.ActiveInTree, row.UpgradeButton.Object.ActiveInTree));
        Assert.IsType<NewBusinessModal>(Dialog);
        Host.Step(30);
        Host.Picture("dialog_NewBusinessModal");
        Host.Tap("ContinueButton");
        Host.Step();
        Assert.Null(Dialog);

        // On the next day its card is no news.
        bakery.generatorSavedData.generatorUnit = 0;
        bakery.ChangeState(GeneratorStateType.WaitToBuy);
        _street.Game.Give(_street.Cash, 100);
        row.Object.SetActive(false);
        row.Object.SetActive(true);
        Host.Tap("BuyButton");
        Assert.Equal((true, null), (bakery.generatorSavedData.isPurchased, Dialog));
    }

    [Fact]
    public void What_can_not_be_paid_can_not_be_tapped()
    {
        GeneratorRow row = _street.Show(1);
        Assert.False(row.BuyButton.Interactable);
        Host.Picture("row_too_dear");
        _street.Game.Give(_street.Cash, 60);
        Assert.True(row.BuyButton.Interactable);
        _street.Game.Currencies.RemoveCurrencyAmount(_street.Cash, 10, "test");
        Assert.False(row.BuyButton.Interactable);
    }

    [Fact]
    public void Coins_are_collected_by_a_tap_until_somebody_does_it()
    {
        IGenerator flowers = _street.Open(1, customers: 12);
        GeneratorRow row = _street.Show(1, left: false);
        Host.Run(flowers.speed / 2);
        Assert.False(row.CollectButton.Object.Active);
        Host.Picture("row_producing");
        Host.Run(flowers.speed / 2);
        Host.Picture("row_ready");
        double before = _street.Game.Held(_street.Cash);
        Host.Tap("CollectButton");
        Assert.Equal((before + flowers.payout, false), (_street.Game.Held(_street.Cash), row.CollectButton.Object.Active));

        _street.Game.Give(_street.Cash, flowers.costToAutomate);
        Host.Tap("ActionButtonAutomate");
        Host.Step(30);
        Host.Picture("dialog_AutomateMissingItemsModal");
        Host.Tap("ConfirmButton");
        Host.Run(flowers.speed * 1.5);
        Assert.Equal((true, null), (flowers.IsAutomated(), Dialog));
        Assert.Equal((false, false), (row.CollectButton.Object.Active, row.AutomateButton.Object.Active));
        Host.Picture("row_automated");
    }

    [Fact]
    public void A_business_that_is_very_fast_stays_so_on_the_screen()
    {
        IGenerator bakery = _street.Open(0, customers: 100, automated: true);
        GeneratorRow row = _street.Show(0);
        SceneObject rush = row.Node.Find("Overlay/PostpurchaseDisplay/Board/Takings/Rush")!.Object;
        Assert.False(rush.Active);
        _street.Hurry(5, seconds: 5);
        Host.Run(1);
        Host.Picture("row_fast");
        Assert.Equal((0.4, true), (bakery.speed, rush.Active));
        Host.Run(5);
        Assert.Equal((2, true), (bakery.speed, rush.Active));
    }

    [Fact]
    public void Out_of_view_is_told_by_the_upper_end_first()
    {
        GeneratorRow row = _street.Show(0);
        Anchor[] anchors = [.. row.GetAllInChildren<Anchor>()];
        Assert.Equal(["mg01_generator01:TOP", "mg01_generator01", "mg01_generator01:BOTTOM"], anchors.Select(anchor => anchor.Name));
        (anchors[1].state, anchors[2].state) = (Anchor.State.InView, Anchor.State.InView);
        Assert.False(row.IsOutOfView(out _));
        anchors[2].state = Anchor.State.Below;
        Assert.Equal((true, Anchor.State.Below), (row.IsOutOfView(out Anchor.State state), state));
        anchors[1].state = Anchor.State.Above;
        Assert.Equal((true, Anchor.State.Above), (row.IsOutOfView(out state), state));
    }
}
