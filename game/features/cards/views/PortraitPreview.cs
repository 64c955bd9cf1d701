using System.Numerics;
using Veltrane;

namespace Features.Cards;

/// <summary>For an editor of templates: shows somebody on a card as the game would. The game itself never calls it.</summary>
public abstract class PortraitPreview : Component
{
    [Authored]
    protected Picture image = null!;

    public CharacterVisualDataAsset? characterVisualData;
    public bool forceUpdate;

    private CharacterVisualDataAsset? lastCharacterVisualData;
    private Place? _defaults;

    /// <summary>Puts the portrait back as it was authored, then shows the chosen character if that is another by now.</summary>
    public void OnValidate()
    {
        LayoutRect rect = image.Rect;
        _defaults ??= new Place(rect.Pivot, rect.SizeDelta, rect.LocalPosition, rect.LocalScale, rect.LocalRotation);
        (rect.Pivot, rect.SizeDelta, rect.LocalPosition, rect.LocalScale, rect.LocalRotation) = _defaults;
        if (characterVisualData is null || (!forceUpdate && characterVisualData == lastCharacterVisualData)) return;
        image.Sprite = characterVisualData.VisualData.IconLarge;
        Show(characterVisualData.VisualData);
        lastCharacterVisualData = characterVisualData;
        forceUpdate = false;
    }

    protected virtual void Show(CharacterVisualData looks) => image.Node.Pose(looks);

    private sealed record Place(Vector2 Pivot, Vector2 Size, Vector3 Position, Vector3 Scale, float Rotation);
}

public class CharacterCardHelper : PortraitPreview
{
    protected override void Show(CharacterVisualData looks)
    {
        image.FitToSprite();
        base.Show(looks);
    }
}

public class RewardCardCharacterHelper : PortraitPreview;

public class CoolerModalCharacterCardHelper : PortraitPreview;
