/*
 * Works out in ConfigureModal what the surplus is worth, shows both sides of the exchange and
 * keeps the result in fields; Convert pays from those fields later. Both the confirming and the
 * closing button lead to Convert, so ConfigureModal has to run before either is pressed. The rates
 * and the target currency come from the remote configuration, looked up by the id of the source
 * currency.
 */
using System.Numerics;
using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Turns time skips above the maximum into another currency, which is paid when the player closes the dialog.</summary>
[Unfinished("not checked against the rules for time skips")]
public class CurrencyConversionModal : Modal
{
    [Authored]
    private Picture _sourceCurrencyImage = null!;

    [Authored]
    private Picture _targetCurrencyImage = null!;

    [Authored]
    private Label _sourceAmount = null!;

    [Authored]
    private Label _targetAmount = null!;

    [Authored]
    private Label _headerDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Button _gotItButton = null!;

    private ICurrencyManager _currencyManager = null!;
    /// <summary>
    /// May be null if the manager doesn't know the id. The dialog then goes without the target's
    /// picture and uses a general name.
    /// </summary>
    private ICurrency? _targetCurrency;
    private string _targetCurrencyId = "";
    private string _source = "";
    private double _convertedAmountToAdd;

    /// <param name="currency">What there is too much of.</param>
    /// <param name="sourceAmountToConvert">How much is above the maximum.</param>
    /// <param name="source">What the payment is booked under.</param>
    public void ConfigureModal(ICurrency currency, double sourceAmountToConvert, string source)
    {
        string id = currency.currencyData.id;
        _source = source;
        _currencyManager = DependencyContainer.Resolve<ICurrencyManager>();
        _targetCurrencyId = GetConversionCurrencyId(id);
        _targetCurrency = _currencyManager.GetCurrency(_targetCurrencyId);
        // Three skips at a configured value of 20 give 60. An unknown id has the value 0, so the
        // result is 0 as well.
        _convertedAmountToAdd = sourceAmountToConvert * GetConversionAmountForCurrency(id);
        _sourceCurrencyImage.Sprite = currency.GetVisuals()?.IconReward;
        _sourceAmount.Text = $"x{sourceAmountToConvert}";
        _targetCurrencyImage.Sprite = _targetCurrency?.GetVisuals()?.IconReward;
        _targetAmount.Text = $"x{_convertedAmountToAdd}";

        string name = currency.GetVisuals()?.CurrencyName ?? "Item", targetName = _targetCurrency?.GetVisuals()?.CurrencyName ?? "New Items";
        _headerDisplay.Text = Translator.PhraseVar("modal_currencyconversion_copyheader", name);
        _messageDisplay.Text = Translator.PhraseVar("modal_currencyconversion_copybody", RemovePlural(name), RemovePlural(targetName));
        _gotItButton.Clicked.Add(Convert);
        _closeButton?.Clicked.Add(Convert);
    }

    private static string GetConversionCurrencyId(string currencyId)
    {
        // The value serves only as a test for a known id here; all three kinds of time skip share
        // one target currency. An unknown id is logged and gets a fixed currency instead.
        if (ValueOf(currencyId) is not null) return PexilRemoteConfig.Instance.TimeSkipExcessCurrencyConversionCurrencyId;
        Debug.LogWarning("GetConversionCurrencyId called with invalid currencyId: " + currencyId);
        return "mg01_currency_soft";
    }

    private static int GetConversionAmountForCurrency(string currencyId)
    {
        if (ValueOf(currencyId) is { } value) return value;
        Debug.LogWarning("GetConversionAmountForCurrency called with invalid currencyId: " + currencyId);
        return 0;
    }

    /// <summary>
    /// Null marks an id that isn't one of the three, which keeps it apart from a configured value
    /// of 0.
    /// </summary>
    private static int? ValueOf(string currencyId) => currencyId switch
    {
        "shrd_currency_timeskip_1_hour" => PexilRemoteConfig.Instance.TimeSkip1HourCurrencyConversionValue,
        "shrd_currency_timeskip_4_hour" => PexilRemoteConfig.Instance.TimeSkip4HourCurrencyConversionValue,
        "shrd_currency_timeskip_24_hour" => PexilRemoteConfig.Instance.TimeSkip24HourCurrencyConversionValue,
        _ => null,
    };

    /// <summary>
    /// Cuts a single final "s": "Time Skips" becomes "Time Skip". A name of one letter stays whole,
    /// so the result isn't empty.
    /// </summary>
    private static string RemovePlural(string name) => name.Length > 1 && name.EndsWith('s') ? name[..^1] : name;

    private void Convert()
    {
        // A second tap in the same frame must not pay twice.
        _gotItButton.Clicked.Clear();
        // Both buttons are emptied, since either of them would pay.
        _closeButton?.Clicked.Clear();
        Close();
        // Pays by id, so it doesn't need the currency object; only the event below does.
        _currencyManager.AddCurrencyAmount(
            _targetCurrencyId, _convertedAmountToAdd, _source, Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);
        if (_targetCurrency is null) return;
        var bus = DependencyContainer.Resolve<IActionManager>();
        // The event comes from the bus and has to be filled before it is queued. It carries the
        // same amount and source as the payment.
        var sprayed = bus.GetEvent<CurrencyManuallySprayedEvent>();
        sprayed.currency = _targetCurrency;
        sprayed.difference = _convertedAmountToAdd;
        sprayed.source = _source;
        bus.QueueEvent(sprayed);
    }
}
