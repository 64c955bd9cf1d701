/*
 * Lays the languages over a fixed row of authored slots, by position, when the dialog is
 * initialized. A click on a slot goes to Select, which keeps the running task in _selection so
 * that only one change of language is under way.
 */
using Localization;

namespace UI.Modals;

/// <summary>Offers the languages of the phrases' tables, each in its slot. Choosing one loads the game anew.</summary>
public class LanguageSwitchModal : Modal
{
    [Authored] private Color selectedLanguageTextColor;
    [Authored] private LanguageOption[] languageOptions = null!;
    [Authored] private Button cancelButton = null!;

    private Task _selection = Task.CompletedTask;

    public override void Initialize()
    {
        base.Initialize();
        cancelButton.Clicked.Add(Close);
        foreach ((int slot, LanguageOption option) in languageOptions.Index())
        {
            (string? code, string name) = Translator.AvailableLanguages.ElementAtOrDefault(slot);
            // Past the last language the code is null, so with 8 languages and 10 slots the last
            // two are switched off.
            if (code is null || Translator.UnavailableLanguages.Contains(code)) option.AsDisable();
            else if (code == Translator.CurrentLanguage) option.AsEnable().WithText(name).WithInteractable(false).WithShadow(false).WithColor(selectedLanguageTextColor).AsSelected();
            else option.AsEnable().WithText(name).WithInteractable(true).WithShadow(true).WithColor(Color.White).AsUnselected().AddOnClickListener(() => Select(code));
        }
    }

    private void Select(string code)
    {
        // Clicks during a running selection are dropped. A failed task also counts as completed,
        // so the player can try again.
        if (_selection.IsCompleted) (_selection = Translator.SelectLanguageAsync(code)).DoNotAwait();
    }
}
