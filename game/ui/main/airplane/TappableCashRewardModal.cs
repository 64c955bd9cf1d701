using Core.Analytics;
using Localization;
using UI.Buttons;
using Veltrane;

namespace UI.Modals;

/// <summary>Offers to multiply what the plane brought. It pays once, when it closes: the plain amount if the player declined.</summary>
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
    private bool _adWatched, _adTicketUsed;

    private string PlacementId => _entityStats.TappableRewardedVideoPlacementId;

    public override void Initialize()
    {
        base.Initialize();
        _closeButton?.Clicked.Add(Close);
        confirmButton.SetPlacementId(PlacementId);
        confirmButton.SetAction(() => CloseMultiplied(byTicket: false));
        Subscribe<AdTicketConsumedEvent>(_ => CloseMultiplied(byTicket: true));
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
    }

    public override void Close()
    {
        if (_currency is { } currency)
        {
            _currency = null;
            if (_adWatched) PayMultiplied(currency);
            else PayPlain(currency);
        }
        base.Close();
    }

    private void CloseMultiplied(bool byTicket)
    {
        _adWatched = true;
        _adTicketUsed = byTicket;
        Close();
    }

    private void PayPlain(ICurrency currency)
    {
        AnalyticsMediator.Report(platform => platform.OnAnimationCashCollected(_amount));
        currency.Add(_amount, AirplaneController.RewardSource, confirmButton.Rect.WorldCenter(), SprayVisuals.Enabled, ParticleCount.Default);
    }

    private void PayMultiplied(ICurrency currency)
    {
        double total = _amount * _multiplier;
        if (!_adTicketUsed) AnalyticsMediator.Report(platform => platform.OnAnimationCashVideoCollected(total, _multiplier));
        _screenManager.ShowModal<GeneralRewardModal>(forceToTopOfQueue: false)?.Show(
            "generalreward_cashreward_header", "generalreward_cashreward_body", SpriteTag.Of("Icon_DollarStack") + Translator.AbbreviateNumberShort(total),
            new SpriteSprayerParameters(currency, total, confirmButton.Node.Position, PlacementId), "", _multiplier);
        currency.Add(total, PlacementId, confirmButton.Rect.WorldCenter(), SprayVisuals.ManuallyCalled, ParticleCount.Default);
    }
}
