using Veltrane;

namespace Localization;

/// <summary>Gives the label of its object a text that never changes. Until the phrases have come, the label keeps the one it was authored with.</summary>
public class StaticTextLocalizer : Component
{
    [Authored(Optional = true), Phrase]
    public string localizationKey = "";

    /// <summary>Fills the one placeholder of the text.</summary>
    [Authored(Optional = true)]
    public string localizationVariableString = "";

    private Label? _textWidget;

    /// <summary>Fills the placeholder anew.</summary>
    public void SetVariable(string variable)
    {
        localizationVariableString = variable;
        if (_textWidget is not null && Translator.IsLoaded) Localize();
    }

    protected override void OnCreated()
    {
        _textWidget = Get<Label>();
        if (_textWidget is null || string.IsNullOrWhiteSpace(localizationKey)) return;
        if (Translator.IsLoaded) Localize();
        // Also then: they may be those of the language before.
        Translator.Loaded += Localize;
    }

    protected override void OnDestroyed() => Translator.Loaded -= Localize;

    private void Localize() => _textWidget!.Text = string.IsNullOrEmpty(localizationVariableString)
        ? Translator.Phrase(localizationKey)
        : Translator.PhraseVar(localizationKey, localizationVariableString);
}
