namespace Lantern;

/// <summary>
/// Shows a number as a filled part of a bar. While it is interactable, the player can drag it; otherwise a drag goes to
/// the receiver above it.
/// </summary>
public class Slider : Control, IDragReady, IDragBegin, IDrag, IDragEnd
{
    private DragRelay _relay;
    private float _min, _max = 1, _value;
    private bool _wholeNumbers;

    /// <summary>The filled part. A filled picture is filled; any other rectangle grows over the part of its parent.</summary>
    [Authored(Optional = true)]
    public LayoutRect? Fill { get; set; }

    [Authored(Optional = true)]
    public LayoutRect? Handle { get; set; }

    /// <summary>Called with the new value, whoever changed it.</summary>
    public Signal<float> Changed { get; } = new();

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            Set(_value, tell: true);
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Set(_value, tell: true);
        }
    }

    public bool WholeNumbers
    {
        get => _wholeNumbers;
        set
        {
            _wholeNumbers = value;
            Set(_value, tell: true);
        }
    }

    /// <summary>Kept between <see cref="Min"/> and <see cref="Max"/>.</summary>
    public float Value
    {
        get => _value;
        set => Set(value, tell: true);
    }

    /// <summary>The value as a share of the way from <see cref="Min"/> to <see cref="Max"/>.</summary>
    public float NormalizedValue
    {
        get => _max == _min ? 0 : (_value - _min) / (_max - _min);
        set => Value = float.Lerp(_min, _max, value);
    }

    /// <summary>Sets the value without telling the listeners.</summary>
    public void SetSilently(float value) => Set(value, tell: false);

    /// <summary>The value jumps to where the bar is pressed.</summary>
    public void OnDragReady(PointerInfo pointer)
    {
        if (IsInteractable())
            Follow(pointer);
        else
            DragRelay.Ready(this, pointer);
    }

    public void OnDragBegin(PointerInfo pointer)
    {
        if (!IsInteractable())
            _relay.Begin(this, pointer);
    }

    public void OnDrag(PointerInfo pointer)
    {
        if (!_relay.Drag(pointer) && IsInteractable())
            Follow(pointer);
    }

    public void OnDragEnd(PointerInfo pointer) => _relay.End(pointer);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    private void Follow(PointerInfo pointer)
    {
        LayoutRect track = (Handle ?? Fill)?.ParentRect ?? Rect;
        NormalizedValue = Math.Clamp((track.InverseTransformPoint(pointer.WorldPosition).X - track.Rect.XMin) / track.Width, 0, 1);
    }

    private void Set(float value, bool tell)
    {
        // The ends can be the wrong way round while both are being set.
        value = Math.Clamp(value, Math.Min(_min, _max), Math.Max(_min, _max));
        if (_wholeNumbers)
            value = MathF.Round(value);
        bool isNew = value != _value && !float.IsNaN(value);
        if (isNew)
            _value = value;
        Show();
        if (isNew && tell)
            Changed.Invoke(value);
    }

    private void Show()
    {
        float share = NormalizedValue;
        if (Fill?.Object.Get<Picture>() is { Mode: PictureMode.Filled } picture)
            picture.FillAmount = share;
        else if (Fill != null)
            Stretch(Fill, 0, share);
        if (Handle != null)
            Stretch(Handle, share, share);
    }

    private static void Stretch(LayoutRect part, float from, float to)
    {
        part.AnchorMin = part.AnchorMin with { X = from };
        part.AnchorMax = part.AnchorMax with { X = to };
    }
}
