using System.Numerics;
using Core;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Turns time skips above the maximum into another currency. That is paid at once, and flies in when the dialog closes.</summary>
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

    private ICurrency? _targetCurrency;
    private string _source = "";
    private double _convertedAmountToAdd;
    private bool _seen;

    /// <summary>The dialog that hands over the time skips opens after this one, and would otherwise promise them once they are gone.</summary>
    public override bool ComesLast => !_seen;

    /// <param name="currency">What there is too much of.</param>
    /// <param name="sourceAmountToConvert">How much is above the maximum.</param>
    /// <param name="source">What the payment is booked under.</param>
    public void ConfigureModal(ICurrency currency, double sourceAmountToConvert, string source)
    {
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        string id = currency.currencyData.id, targetId = GetConversionCurrencyId(id);
        // An event doesn't know the town's currency, and pays in its own.
        if (currencies.GetCurrency(targetId, silentFailure: true) is null) targetId = DependencyContainer.Resolve<EntityStats>().SoftCurrencyId!;
        // The header counts up only what has a source.
        _source = string.IsNullOrEmpty(source) ? nameof(CurrencyConversionModal) : source;
        _convertedAmountToAdd = sourceAmountToConvert * GetConversionAmountForCurrency(id);
        _targetCurrency = currencies.GetCurrency(targetId, silentFailure: true);
        currencies.AddCurrencyAmount(targetId, _convertedAmountToAdd, _source, Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);

        _sourceCurrencyImage.Sprite = currency.GetVisuals()?.IconReward;
        _sourceAmount.Text = $"x{sourceAmountToConvert}";
        _targetCurrencyImage.Sprite = _targetCurrency?.GetVisuals()?.IconReward;
        _targetAmount.Text = $"x{_convertedAmountToAdd}";
        string name = NameOf(currency, id, "source") ?? "Item", targetName = NameOf(_targetCurrency, targetId, "target") ?? "New Items";
        _headerDisplay.Text = Translator.PhraseVar("modal_currencyconversion_copyheader", name);
        _messageDisplay.Text = Translator.PhraseVar("modal_currencyconversion_copybody", RemovePlural(name), RemovePlural(targetName));
        _gotItButton.Clicked.Add(Close);
    }

    public override void Close()
    {
        base.Close();
        if (_targetCurrency is not null) DependencyContainer.Resolve<IActionManager>().Spray(_targetCurrency, _convertedAmountToAdd, _source, Vector2.Zero);
        _targetCurrency = null;
    }

    protected override void OnStarted() => _seen = true;

    private static string? NameOf(ICurrency? currency, string id, string role)
    {
        string? name = currency?.GetVisuals()?.CurrencyName;
        if (name is null) Debug.LogWarning($"CurrencyConversionModal.ConfigureModale couldn't parts the {role} currency name for currency {id}: it has no looks");
        return name;
    }

    private static string GetConversionCurrencyId(string currencyId)
    {
        if (PexilRemoteConfig.TermsOfTimeSkip(currencyId).ConversionValue is not null) return PexilRemoteConfig.Instance.TimeSkipExcessCurrencyConversionCurrencyId;
        Debug.LogWarning("GetConversionCurrencyId called with invalid currencyId: " + currencyId);
        return "mg01_currency_soft";
    }

    private static int GetConversionAmountForCurrency(string currencyId)
    {
        if (PexilRemoteConfig.TermsOfTimeSkip(currencyId).ConversionValue is { } value) return value;
        Debug.LogWarning("GetConversionAmountForCurrency called with invalid currencyId: " + currencyId);
        return 0;
    }

    private static string RemovePlural(string name) => name.Length > 1 && name.EndsWith('s') ? name[..^1] : name;
}
