using Veltrane;

namespace UI;

/// <summary>Lets the picture beside it give way to the one that the event being played lists under the same name, among its inline sprites.</summary>
public class EventSkin : Component
{
    protected override void OnCreated()
    {
        Picture picture = Get<Picture>()!;
        picture.ShowIfAny(VisualDataManager.Instance.GetInlineSpriteAsset(picture.Sprite!.Name)?.Sprites[0]);
    }
}
