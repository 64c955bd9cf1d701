using System.Collections;
using Veltrane;

namespace Vuxo.Utils;

/// <summary>Shows a sprite that may have to be downloaded in the picture on its object, and fades it in.</summary>
public class AddressableImage : AddressableAsset<Sprite>
{
    /// <summary>How much of the picture's strength comes back in a second.</summary>
    private const float FadeSpeed = 3;

    /// <summary>Whether the picture is off while the sprite loads.</summary>
    [Authored(Optional = true)]
    private bool _hideWhileLoading = true;

    [Authored(Optional = true)]
    private float _delayRevealSeconds;

    /// <summary>Whether the rectangle takes over the sprite's pivot.</summary>
    [Authored(Optional = true)]
    private bool _normalizePivot;

    private Picture? _image;
    private Sprite? _defaultSprite;
    private SceneObject? _rootObject;

    /// <summary>The sprite is in the picture and begins to fade in.</summary>
    public event Action? onLoadComplete;

    protected override bool KeepsWhileDisabled => _rootObject.Exists() && _rootObject.ActiveInTree;

    protected override float Delay => _delayRevealSeconds;

    private Picture Image => _image ??= Get<Picture>()!;

    /// <summary>Shows this one when the image is next enabled. <see cref="ShowSprite"/> changes a visible one.</summary>
    public void SetSpriteReference(Named<Sprite> reference) => Refer(reference);

    /// <summary>Shows this one now, if the image is visible.</summary>
    public void ShowSprite(Named<Sprite> reference)
    {
        SetSpriteReference(reference);
        LoadSpriteAsset();
    }

    /// <summary>What enabling does: loads the sprite unless it is there.</summary>
    public void LoadSpriteAsset() => LoadIfNeeded();

    /// <summary>Releases the sprite and forgets the reference.</summary>
    public void Reset() => Forget();

    /// <summary>As long as this one is active, disabling the image releases nothing.</summary>
    public void SetRootObject(SceneObject? root) => _rootObject = root;

    public void SetAlpha(float alpha) => Image.Color = Image.Color.WithAlpha(alpha);

    public void SetNormalizedPivot(Sprite sprite) => Rect.Pivot = sprite.NormalizedPivot();

    protected override void OnLoading()
    {
        Image.Enabled = !_hideWhileLoading;
        if (Image.Sprite is { } shown) _defaultSprite = shown;
    }

    protected override IEnumerator Show(Sprite sprite)
    {
        Image.Enabled = true;
        Image.Sprite = sprite;
        if (_normalizePivot) SetNormalizedPivot(sprite);
        onLoadComplete?.Invoke();
        SetAlpha(0);
        yield return ShowAgain();
    }

    protected override IEnumerator ShowAgain()
    {
        while (Image.Color.A < 1)
        {
            SetAlpha(MathF.Min(1, Image.Color.A + FadeSpeed * GameTime.Delta));
            yield return null;
        }
        HideLoadingObject();
    }

    protected override void Clear() => Image.Sprite = null;

    protected override void OnReleased()
    {
        if (_defaultSprite is not null) Image.Sprite = _defaultSprite;
    }
}
