using Core;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Asks whether to use a time skip that the player holds.</summary>
public class UseTimeSkipModal : TimeSkipModal, IProcessTimeSkipModal
{
    [Authored]
    private Label _currencyTallyDisplay = null!;

    [Authored]
    private SceneObject _TimeSkip1HourCurrencyCard = null!;

    [Authored]
    private SceneObject _TimeSkip4HourCurrencyCard = null!;

    [Authored]
    private SceneObject _TimeSkip24HourCurrencyCard = null!;

    public void Initialize(
        SkipTimeOption skipTimeOption, CurrencyDataAsset currencyData, CurrencyManuallySprayedEvent? sprayEvent, bool isComplete, string currencyAmountLabel)
    {
        Present(skipTimeOption, currencyData, sprayEvent, isComplete);
        ProcessTimeSkipCurrencyState(currencyAmountLabel);
        ToggleCardState(currencyData);
    }

    /// <summary>Says how many are held.</summary>
    public void ProcessTimeSkipCurrencyState(string currencyAmountLabel) => _currencyTallyDisplay.Text = currencyAmountLabel;

    /// <summary>A time skip that has no card borrows the first one.</summary>
    private void ToggleCardState(CurrencyDataAsset currency)
    {
        SceneObject[] cards = [_TimeSkip1HourCurrencyCard, _TimeSkip4HourCurrencyCard, _TimeSkip24HourCurrencyCard];
        (int? maximum, _, CurrencyDisplayType display) = PexilRemoteConfig.TermsOfTimeSkip(currency.id);
        if (maximum is null) Debug.LogError("UseTimeSkipModal: ToggleCardState - No matching currency type found for: " + currency.id);
        SceneObject card = cards[display - CurrencyDisplayType.TimeSkip1HourCurrency];
        foreach (SceneObject each in cards) each.SetActive(each == card);
        card.Get<Picture>()!.Sprite = IconOf(currency);
    }
}
