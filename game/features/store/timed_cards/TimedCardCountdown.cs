/*
 * Rewrites the remaining time of the given set once a second while enabled, and at once when a set
 * is assigned.
 */
using Core.Utils;
using Localization;
using Veltrane;

namespace UI;

/// <summary>Says how long the cards stay on the shelf.</summary>
public class TimedCardCountdown : Component
{
    [Authored]
    private Label _countDownDisplay = null!;

    [Authored(Optional = true)]
    private Color timeRemainingColor = new(0.8941177f, 1, 0);

    private ITimedCurrencySet? _timedCurrencySet;

    public void SetTimedCurrencySet(ITimedCurrencySet set)
    {
        _timedCurrencySet = set;
        UpdateText();
    }

    protected override void OnEnabled() => this.EverySecond(UpdateText);

    private void UpdateText()
    {
        // The ticking can start before a set has been assigned.
        if (_timedCurrencySet is null) return;
        // Keeps the first seven characters of the colour's text, the length of a # and six hex
        // digits.
        string rgb = timeRemainingColor.ToString()[..7], time = TimeConverter.PrettyTime(_timedCurrencySet.TimeRemaining);
        _countDownDisplay.Text = $"{Translator.Phrase("storescreen_refreshesin_label")}<color={rgb}> {time}</color>";
    }
}
