/*
 * Writes one save into four labels, so that two of these displays side by side let the player
 * compare saves.
 */
using Localization;

namespace UI.Modals;

public class UserPreviewDisplay
{
    private const int SuffixSize = 60;

    [Authored] public Label PreviousSaveTime = null!;
    [Authored] public Label Day = null!;
    [Authored] public Label HardCurrency = null!;
    [Authored] public Label SoftCurrency = null!;

    public void Display(UserPreview userPreview)
    {
        // LastSync counts UTC seconds: 86400 is the start of 2 January 1970 in UTC, which is then
        // moved to the player's time zone.
        DateTimeOffset saved = TimeZoneInfo.ConvertTime(DateTimeOffset.UnixEpoch.AddSeconds(userPreview.LastSync), Clock.Provider.LocalTimeZone);
        PreviousSaveTime.Text = saved.ToString("g", Translator.PlayerCulture);
        Day.Text = $"{Translator.Phrase("stage_title")} {userPreview.Stage}";
        HardCurrency.Text = SpriteTag.HardCurrency + Translator.AbbreviateNumberShort(userPreview.CurrencyHard, SuffixSize);
        SoftCurrency.Text = SpriteTag.Of("Icon_Quisp") + Translator.AbbreviateNumberShort(userPreview.CurrencySoft, SuffixSize);
    }
}
