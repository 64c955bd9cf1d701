namespace UI;

/// <summary>The people of the ground floor, whose power an upgrade can raise.</summary>
public class CharacterGeneratorRow : Component
{
    [Authored]
    private Anchor _anchor = null!;

    [Authored]
    private Anchor _anchorTop = null!;

    [Authored]
    private Anchor _anchorBottom = null!;

    [Authored]
    private GeneratorAnimations _animations = null!;

    /// <summary>Shown only while an upgrade is told of.</summary>
    [Authored]
    private SceneObject _upgradeObject = null!;

    [Authored]
    private Picture _face = null!;

    public Anchor Anchor => _anchor;

    /// <summary>Lifts the row above what darkens the town.</summary>
    public void Highlight() => _animations.Highlight(Object);

    public void RemoveHighlight() => _animations.RemoveHighlight();

    public void PlayPermanentUpgradeAnimation(Sprite? modifierIcon, double modifierAmount, double previousModifierAmount) =>
        _animations.PlayPermanentUpgradeAnimation(modifierIcon, modifierAmount, previousModifierAmount, cleanRound: false);

    /// <summary>Whose card it is that rose.</summary>
    public void SetFace(Sprite? face) => _face.Sprite = face;

    public void ShowUpgradeObject(bool show) => _upgradeObject.SetActive(show);

    protected override void OnEnabled() => UI.Anchor.NameRow(Object.Name, _anchor, _anchorTop, _anchorBottom);
}
