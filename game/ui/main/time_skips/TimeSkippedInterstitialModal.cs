using Localization;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>The hours fly by for a moment, and then the result takes its place.</summary>
public class TimeSkippedInterstitialModal : Modal
{
    [Authored]
    private Label messageDisplay = null!;

    [Authored(Optional = true)]
    private float autoCloseTime = 2;

    private SkipTimeOption _timeSkipOption;
    private CurrencyDataAsset? _currencyType;
    private CurrencyManuallySprayedEvent? _sprayEvent;
    private double autoCloseAt;

    public void Initialize(SkipTimeOption skipTimeOption, CurrencyManuallySprayedEvent? sprayEvent, CurrencyDataAsset currencyType)
    {
        _timeSkipOption = skipTimeOption;
        _currencyType = currencyType;
        _sprayEvent = sprayEvent;
        messageDisplay.Text = Translator.PhraseVar("timeskipinterstitial_message", TimeSpan.FromSeconds(skipTimeOption.TimeAmount).TotalHours);
    }

    public override void Close()
    {
        if (_currencyType is { } currencyType)
        {
            // The time can be up in the frame of a tap: there is one result all the same.
            _currencyType = null;
            if (_screenManager.ShowModal<TimeSkipCompleteModal>(forceToTopOfQueue: false) is { } result)
                result.Initialize(_timeSkipOption, _sprayEvent, currencyType, isComplete: true);
            else
                Debug.LogError("Modal was null");
        }
        base.Close();
    }

    protected override void OnStarted()
    {
        autoCloseAt = GameTime.NowPrecise + autoCloseTime;
    }

    protected override void OnFrame()
    {
        if (GameTime.NowPrecise >= autoCloseAt) Close();
    }
}
