using Veltrane;

namespace UI;

/// <summary>Gives a picture a colour of the current content's theme.</summary>
public class ColorThemeImage : Component
{
    [Authored]
    private string Key = "";

    /// <summary>The picture on the same object if it isn't set.</summary>
    [Authored(Optional = true)]
    private Picture? _targetImage;

    protected override void OnEnabled() => _targetImage ??= Get<Picture>();

    protected override void OnStarted() => _targetImage!.Color = VisualDataManager.Instance.GetColor(Key);
}
