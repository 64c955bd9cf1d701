using System.Numerics;

namespace UI;

/// <summary>
/// Cuts the shape of its graphic out of what comes after it inside the mask around it, such as a dark veil, and can follow the
/// control that is to be seen through the hole.
/// </summary>
public class ReverseMask : Component
{
    private static readonly Vector2 _centerPosition = new(0.5f);

    [Authored(Optional = true)]
    private LayoutRect? _fitTarget;

    [Authored(Optional = true)]
    private bool _fitOnLateUpdate = true;

    [Authored(Optional = true)]
    private bool _onlyAffectChildren;

    [Authored(Optional = true)]
    private bool _showMaskGraphic;

    private Hole? _hole;

    /// <summary>The rectangle that it covers from now on.</summary>
    public LayoutRect? FitTarget
    {
        get => _fitTarget;
        set
        {
            _fitTarget = value;
            if (value.Exists()) FitTo(value);
        }
    }

    /// <summary>Whether it follows the target.</summary>
    public bool FitOnLateUpdate
    {
        get => _fitOnLateUpdate;
        set => _fitOnLateUpdate = value;
    }

    /// <summary>Whether only what lies below it in the tree has the hole.</summary>
    public bool OnlyAffectChildren
    {
        get => _onlyAffectChildren;
        set
        {
            _onlyAffectChildren = value;
            ShapeHole();
        }
    }

    /// <summary>Whether its own graphic is seen in the hole.</summary>
    public bool ShowMaskGraphic
    {
        get => _showMaskGraphic;
        set
        {
            _showMaskGraphic = value;
            ShapeHole();
        }
    }

    public void FitTo(LayoutRect target)
    {
        Rect.AnchorMin = Rect.AnchorMax = _centerPosition;
        Rect.Pivot = target.Pivot;
        Rect.SetSize(target.Size);
        Rect.LocalScale = target.WorldScale / (Rect.Parent?.WorldScale ?? Vector3.One);
        Rect.EulerAngles = target.EulerAngles;
        Rect.Position = target.Position;
    }

    protected override void OnEnabled()
    {
        if (_fitTarget.Exists()) FitTo(_fitTarget);
        _hole ??= Object.Add<Hole>();
        _hole.Enabled = true;
        ShapeHole();
    }

    protected override void OnLateFrame()
    {
        if (_fitOnLateUpdate && _fitTarget.Exists()) FitTo(_fitTarget);
    }

    protected override void OnDisabled() => _hole!.Enabled = false;

    private void ShapeHole()
    {
        if (_hole is null) return;
        _hole.OnlyAffectChildren = _onlyAffectChildren;
        _hole.ShowGraphic = _showMaskGraphic;
        // That is up to the filter.
        _hole.PassesTaps = false;
    }
}
