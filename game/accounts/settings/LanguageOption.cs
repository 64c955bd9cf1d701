/*
 * Wraps the widgets of one language slot so that LanguageSwitchModal can set it up in a single
 * chained expression. Each setter runs its change at once through After, which then returns this
 * same slot.
 */
namespace UI.Modals;

/// <summary>One slot of the language dialog. Its setters can be chained.</summary>
public class LanguageOption : Component
{
    [Authored] private Button button = null!;
    [Authored] private Label text = null!;
    [Authored] private SceneObject? selectedArrow;

    public LanguageOption AsEnable() => After(() => button.Object.SetActive(true));

    public LanguageOption AsDisable() => After(() => button.Object.SetActive(false));

    /// <summary>
    /// The shadow is hidden by making it transparent and shown by giving it the outline's colour,
    /// so it follows whatever outline is authored.
    /// </summary>
    public LanguageOption WithShadow(bool active) => After(() => text.ShadowColor = active ? text.OutlineColor : Color.Clear);

    public LanguageOption WithColor(Color color) => After(() => text.Color = color);

    public LanguageOption WithText(string name) => After(() => text.Text = name);

    public LanguageOption WithInteractable(bool interactable) => After(() => button.Interactable = interactable);

    public LanguageOption AddOnClickListener(Action listener) => After(() => button.Clicked.Add(listener));

    /// <summary>
    /// The arrow is optional; a slot without one just skips this.
    /// </summary>
    public LanguageOption AsSelected() => After(() => selectedArrow?.SetActive(true));

    public LanguageOption AsUnselected() => After(() => selectedArrow?.SetActive(false));

    private LanguageOption After(Action change)
    {
        change();
        return this;
    }
}
