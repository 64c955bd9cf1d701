/*
 * Greys its own picture, or the pictures and labels below it, by changing their colours and giving
 * the pictures a material. Disabling takes the material off again; the mode decides which pictures
 * are visited and which colour they get back.
 */
namespace Vuxo.Utils;

/// <summary>Takes the colour out of its object, or of all below it, while it is enabled.</summary>
public class Grayscale : Component
{
    [Authored]
    private Material _material = null!;

    /// <summary>The greys are a little blue.</summary>
    [Authored(Optional = true)]
    private Color tintColor = new(0.882353f, 0.90588f, 0.917647f);

    [Authored(Optional = true)]
    private bool _applyToChildren;

    private Color _ownColor;

    protected override void OnEnabled()
    {
        if (!_applyToChildren)
        {
            if (Get<Picture>() is not { } own) return;
            // Saved before Turn overwrites it, since the grey can't be turned back into the
            // colour.
            _ownColor = own.Color;
            Turn(own);
            return;
        }
        foreach (Picture image in GetAllInChildren<Picture>()) Turn(image);
        foreach (Label label in GetAllInChildren<Label>()) label.Color = GreyOf(label.Color);
    }

    protected override void OnDisabled()
    {
        if (!_applyToChildren)
        {
            if (Get<Picture>() is { } own) TurnBack(own, _ownColor);
            return;
        }
        // Only pictures that still carry this material are reset, so one that was given another
        // meanwhile keeps it.
        foreach (Picture image in GetAllInChildren<Picture>())
            if (image.Material == _material) TurnBack(image, Color.White);
    }

    private void Turn(Picture image)
    {
        image.Material = _material;
        image.Color = GreyOf(image.Color);
    }

    private static void TurnBack(Picture image, Color color) => (image.Material, image.Color) = (null, color);

    private Color GreyOf(Color color)
    {
        // The weights add up to 1, so white gives 1 and becomes the tint itself, while pure red
        // gives 0.299 and a dark grey.
        float light = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B;
        return new Color(light * tintColor.R, light * tintColor.G, light * tintColor.B);
    }
}
