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
        ToggleCardState(currencyData.id);
    }

    /// <summary>Says how many are held.</summary>
    public void ProcessTimeSkipCurrencyState(string currencyAmountLabel) => _currencyTallyDisplay.Text = currencyAmountLabel;

    private void ToggleCardState(string currencyId)
    {
        SceneObject? card = currencyId switch
        {
            "shrd_currency_timeskip_1_hour" => _TimeSkip1HourCurrencyCard,
            "shrd_currency_timeskip_4_hour" => _TimeSkip4HourCurrencyCard,
            "shrd_currency_timeskip_24_hour" => _TimeSkip24HourCurrencyCard,
            _ => null,
        };
        if (card is null) Debug.LogError("UseTimeSkipModal: ToggleCardState - No matching currency type found for: " + currencyId);
        foreach (SceneObject each in new[] { _TimeSkip1HourCurrencyCard, _TimeSkip4HourCurrencyCard, _TimeSkip24HourCurrencyCard })
            each.SetActive(each == (card ?? _TimeSkip1HourCurrencyCard));
    }
}
