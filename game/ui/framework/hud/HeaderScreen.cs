using Veltrane;

namespace UI.Screens;

/// <summary>The bar above the screens, with what the player owns.</summary>
public class HeaderScreen : GameScreen
{
    /// <summary>How the icons bump when something arrives.</summary>
    [Authored]
    private Curve pulseCurve = null!;

    [Authored]
    private CurrencyDisplay gameCurrencyDisplay = null!;

    [Authored]
    private CurrencyDisplay upgradeCurrencyDisplay = null!;

    [Authored]
    private CurrencyDisplay hardCurrencyDisplay = null!;

    [Authored]
    private Picture addGameCurrencyButton = null!;

    [Authored]
    private Picture addGameCurrencyButtonPlusSign = null!;

    private CurrencyDisplay[] currencyDisplays = [];

    /// <summary>None: the bar has no places to jump to.</summary>
    public override AnchorHandler? AnchorHandler => null;

    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        var currencies = container.Resolve<ICurrencyManager>();
        IContentData content = container.Resolve<IContent>().contentData;
        ISharedContentData shared = container.Resolve<ISharedContent>().SharedContentData;
        HeaderVisualData visuals = VisualDataManager.Instance.GetHeaderVisualData();

        Bind(gameCurrencyDisplay, content.GameCurrencyId, visuals.GameCurrencyColor, CurrencyDisplayType.GameCurrency);
        Bind(upgradeCurrencyDisplay, content.SoftCurrencyId, visuals.SoftCurrencyColor, CurrencyDisplayType.SoftCurrency);
        Bind(hardCurrencyDisplay, shared.HardCurrencyId, visuals.HardCurrencyColor, CurrencyDisplayType.HardCurrency);
        addGameCurrencyButton.Sprite = visuals.AddGameCurrencyButton;
        addGameCurrencyButtonPlusSign.Color = visuals.AddGameCurrencyButtonPlusSignColor;
        currencyDisplays = [gameCurrencyDisplay, upgradeCurrencyDisplay, hardCurrencyDisplay];

        void Bind(CurrencyDisplay display, string currencyId, Color color, CurrencyDisplayType role) =>
            display.Initialize(container, currencies.GetCurrency(currencyId)!, pulseCurve, color, role);
    }

    /// <summary>0 is the cash, 1 the currency for upgrades, 2 the premium one.</summary>
    public CurrencyDisplay GetCurrencyDisplay(int index) => currencyDisplays[index];

    protected override void OnFrame()
    {
        foreach (CurrencyDisplay display in currencyDisplays) display.Update();
    }

    protected override void OnDestroyed()
    {
        foreach (CurrencyDisplay display in currencyDisplays) display.Destroy();
    }
}
