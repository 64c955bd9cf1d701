using Core.Analytics;
using Localization;
using UI.Buttons;
using Veltrane;

namespace UI.Modals;

/// <summary>Offers to multiply what the plane brought. The plain amount is paid at once, and a video or a ticket brings the rest.</summary>
public class TappableCashRewardModal : VideoOfferModal
{
    [Authored]
    private Label messageDisplay = null!;

    [Authored]
    private SceneObject adTicketsPromo = null!;

    [Authored]
    private Picture beforeCurrencyIconDisplay = null!;

    [Authored]
    private Picture afterCurrencyIconDisplay = null!;

    [Authored]
    private Label beforeCurrencyAmountDisplay = null!;

    [Authored]
    private Label afterCurrencyAmountDisplay = null!;

    [Authored]
    private RewardedVideoButton confirmButton = null!;

    private ICurrency? _currency;
    private double _amount;
    private int _multiplier;
    private bool _isMultiplied;

    public override bool EndsWithEvent => true;

    private string PlacementId => _entityStats.TappableRewardedVideoPlacementId;

    public override void Initialize()
    {
        base.Initialize();
        confirmButton.SetPlacementId(PlacementId);
        OnVideo(() => PayTheRest(byTicket: false));
        OnTicket(() => PayTheRest(byTicket: true));
    }

    public void Show(ICurrency currency, double amount, int multiplier)
    {
        _currency = currency;
        _amount = amount;
        _multiplier = multiplier;
        beforeCurrencyIconDisplay.Sprite = afterCurrencyIconDisplay.Sprite = currency.GetVisuals()?.IconMedium;
        beforeCurrencyAmountDisplay.Text = Translator.AbbreviateNumberShort(amount);
        afterCurrencyAmountDisplay.Text = Translator.AbbreviateNumberShort(amount * multiplier);
        messageDisplay.Text = Translator.PhraseVar("tappablecashreward_body", multiplier);
        confirmButton.SetEarnMultiplier(multiplier);
        confirmButton.Offer(
            SpriteTag.Of("Icon_BoostActive") + Translator.PhraseVar("tappablecashreward_earnbutton_txt", multiplier),
            RewardedVideoButton.PossibleAdTicketStates.ADTICKETS_USEANDEARN);
        adTicketsPromo.SetActive(LacksAdTickets);
        ReportAdOffer(PlacementId);
        currency.Add(amount, AirplaneController.RewardSource, confirmButton.Node.Center(), SprayVisuals.ManuallyCalled, ParticleCount.Default);
    }

    /// <summary>The plain amount flies into the header.</summary>
    public override void Close()
    {
        if (!IsClosed && _currency is { } currency)
        {
            if (!_isMultiplied) AnalyticsMediator.Report(platform => platform.OnAnimationCashCollected(_amount));
            _actionManager.Spray(currency, _amount, AirplaneController.RewardSource, confirmButton.Node.Center());
        }
        base.Close();
    }

    private void PayTheRest(bool byTicket)
    {
        if (_isMultiplied || _currency is not { } currency) return;
        _isMultiplied = true;
        double total = _amount * _multiplier, rest = total - _amount;
        if (!byTicket) AnalyticsMediator.Report(platform => platform.OnAnimationCashVideoCollected(total, _multiplier));
        currency.Add(rest, PlacementId, confirmButton.Node.Center(), SprayVisuals.ManuallyCalled, ParticleCount.Default);
        _screenManager.ShowModal<GeneralRewardModal>(forceToTopOfQueue: false)?.Show(
            "generalreward_cashreward_header", "generalreward_cashreward_body", SpriteTag.Of("Icon_DollarStack") + Translator.AbbreviateNumberShort(total),
            new SpriteSprayerParameters(currency, rest, confirmButton.Node.Position, PlacementId), "", _multiplier);
        Close();
    }
}
