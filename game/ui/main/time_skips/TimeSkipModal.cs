using Core;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows what a time skip pays, with one button: that buys the skip or, afterwards, lets its earnings fly in.</summary>
public abstract class TimeSkipModal : Modal
{
    [Authored]
    private Label _payoutDisplay = null!;

    [Authored]
    private Button _purchaseButton = null!;

    [Authored(Optional = true)]
    private Button? _nopeButton;

    /// <summary>For the end of a day, which takes them.</summary>
    [Authored(Optional = true)]
    private SceneObject? _coinsDoNotKeep;

    private SkipTimeOption? _skipTimeOption;
    private CurrencyManuallySprayedEvent? _sprayEvent;

    public override bool EndsWithEvent => true;

    public override Button? PositiveButton => _purchaseButton;

    public override Button? NegativeButton => _nopeButton;

    public override void Close()
    {
        // The earnings are paid, and the header waits to be told.
        QueueSpray(hidden: true);
        base.Close();
    }

    /// <summary>What the shops would earn changes while the player thinks it over, as when the sunshine ends.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.EverySecond(ShowPayout);
    }

    protected void Present(SkipTimeOption skipTimeOption, CurrencyDataAsset currencyType, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete)
    {
        Initialize();
        _skipTimeOption = skipTimeOption;
        _sprayEvent = sprayEvent;
        ShowPayout();
        _coinsDoNotKeep?.SetActive(DependencyContainer.Resolve<EntityStats>().IsNextStageDue);
        if (isComplete) CloseAfter(_purchaseButton, () => QueueSpray(hidden: false));
        else CloseAfter(_purchaseButton, () => DependencyContainer.Resolve<Store>().BuyTimeSkip(skipTimeOption, currencyType));
    }

    protected Sprite? IconOf(CurrencyDataAsset currency) => DependencyContainer.Resolve<EntityStats>().GetCurrency(currency.id)?.GetVisuals()?.IconReward;

    private void ShowPayout()
    {
        if (_skipTimeOption is not { } option) return;
        var stats = DependencyContainer.Resolve<EntityStats>();
        double payout = _sprayEvent?.difference ?? stats.CalculateEarningsAt(option.TimeAmount);
        _payoutDisplay.Text = SpriteTag.Of(stats.GameCurrency?.GetVisuals()?.RewardSpriteAsset) + Translator.AbbreviateNumberShort(payout);
    }

    private void QueueSpray(bool hidden)
    {
        if (_sprayEvent is not { } spray) return;
        _sprayEvent = null;
        spray.hidden = hidden;
        spray.location = _payoutDisplay.Node.Parent!.Center();
        spray.particleCount = _skipTimeOption!.Value.ParticleCount;
        DependencyContainer.Resolve<IActionManager>().QueueEvent(spray);
    }
}
