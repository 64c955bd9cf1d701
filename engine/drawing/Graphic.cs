namespace Lantern;

/// <summary>Something that is drawn. Call <see cref="MarkChanged"/> when it would look different: nothing else is drawn again.</summary>
public abstract class Graphic : Surface
{
    private Color _color = Color.White, _tint = Color.White;
    private Material? _material;
    private Gradient? _gradient;

    public virtual Color Color
    {
        get => _color;
        set => Set(ref _color, value);
    }

    /// <summary>A second colour that is multiplied with the first: what a control shows its state with.</summary>
    public Color Tint
    {
        get => _tint;
        set => Set(ref _tint, value);
    }

    /// <summary>Changes how it is drawn; null for plainly.</summary>
    public Material? Material
    {
        get => _material;
        set => Set(ref _material, value);
    }

    /// <summary>Colours from the bottom to the top, multiplied with its own.</summary>
    public Gradient? Gradient
    {
        get => _gradient;
        set => Set(ref _gradient, value);
    }

    /// <summary>What the renderer remembers of the last time it was drawn.</summary>
    internal Drawn Drawn;

    /// <summary>Rises when it would look different.</summary>
    internal int LookVersion { get; private set; }

    /// <summary>What is compared for looks that change in steps too small to see, such as a bar that fills slowly.</summary>
    internal virtual int FineLook => 0;

    /// <summary>The part that differs from an earlier <see cref="FineLook"/>, in the node's own coordinates; null when all may.</summary>
    internal virtual Rect? FineChange(int before) => null;

    /// <summary>For what steps from pixel to pixel: the rectangle whose snapped edges are all that its place decides.</summary>
    internal virtual Rect? SnappedArea => null;

    /// <summary>Where it may draw, in the node's own coordinates: more than its extent if it has a shadow.</summary>
    protected internal virtual Rect DrawnExtent => Extent;

    public void MarkChanged()
    {
        LookVersion++;
        DrawOrder.Current.MarkChanged();
    }

    protected internal abstract void Draw(Painter painter);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }
}
