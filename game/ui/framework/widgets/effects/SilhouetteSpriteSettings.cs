namespace UI;

/// <summary>Shows of the picture on its object only the shape, for what isn't known yet.</summary>
public class SilhouetteSpriteSettings : Component
{
    [Authored]
    private Material SilhouetteMaterial = null!;

    [Authored(Optional = true)]
    private bool ShowSilhouette;

    private Picture? _image;
    private Material? _ownMaterial;

    private Picture Image => _image ??= Get<Picture>()!;

    public void Show() => Image.Material = SilhouetteMaterial;

    public void Hide() => Image.Material = _ownMaterial;

    protected override void OnStarted()
    {
        if (!ShowSilhouette) return;
        _ownMaterial = Image.Material;
        Show();
    }
}
