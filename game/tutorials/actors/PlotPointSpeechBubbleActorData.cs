using Localization;

namespace Quarn.Implementation;

public class PlotPointSpeechBubbleActorData() : PlotPointWordsActorData<PlotPointSpeechBubbleActor>(Styles.ReadColor("ink"))
{
    private int _maxCharacterWidth = 15;
    private bool _flip;

    /// <summary>Words for single languages, by their codes in small letters. They win over the text.</summary>
    private Dictionary<string, string> _localizeDict = [];

    /// <summary>A longer text gets a bubble of the full width.</summary>
    public int maxCharacterWidth => _maxCharacterWidth;

    /// <summary>Whether it is on its speaker's left.</summary>
    public bool flip => _flip;

    public override string GetText() => _localizeDict.GetValueOrDefault(Translator.CurrentLanguage.ToLowerInvariant()) ?? base.GetText();

    public void SetFlip(bool flip) => _flip = flip;

    public void SetLocalizedText(string? languageCode, string text)
    {
        if (string.IsNullOrEmpty(languageCode)) Debug.LogWarning("Cannot set localized string with no language code.");
        else _localizeDict[languageCode.ToLowerInvariant()] = text;
    }
}
