using System.Numerics;
using Veltrane;

namespace UI.Screens;

// Cards and tokens that the player earns fly into the buttons behind which they will be found.
public partial class FooterScreen
{
    [Authored]
    private CurrencySprayDisplay _characterSprayDisplay = null!;

    [Authored]
    private CurrencySprayDisplay _businessSprayDisplay = null!;

    [Authored]
    private Curve _sprayPulseCurve = null!;

    private void InitializeSprays()
    {
        _characterSprayDisplay.Initialize(_sprayPulseCurve);
        _businessSprayDisplay.Initialize(_sprayPulseCurve);
        this.Listen<CurrencyManuallySprayedEvent>(_actionManager, sprayed =>
        {
            if (!sprayed.hidden) Spray(sprayed.currency, sprayed.location, sprayed.difference);
        });
    }

    private void Spray(ICurrency currency, Vector2 location, double difference) =>
        TargetOf(currency)?.SprayCurrency(currency, location, difference, ParticleCount.RelativeToBalance);

    private CurrencySprayDisplay? TargetOf(ICurrency currency) => currency.currencyData.CurrencyType switch
    {
        CurrencyType.Currency or CurrencyType.EventCurrency =>
            _sharedContent is { } shared && currency.ContainsTagOrRarity(shared.CollectorTokenTag) ? _characterSprayDisplay : null,
        CurrencyType.CardCharacter or CurrencyType.CardCollector => _characterSprayDisplay,
        CurrencyType.CardBusiness => _businessSprayDisplay,
        var other => throw new ArgumentOutOfRangeException(
            nameof(currency), $"{other} from {currency.currencyData.id} doesn't work in the footer screen!"),
    };
}
