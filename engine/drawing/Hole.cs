using System.Numerics;

namespace Lantern;

/// <summary>
/// The reverse of a mask: where its graphic is, what is drawn after it is left out, up to the end of the mask
/// (or else the canvas) around it. Taps there reach what is behind.
/// </summary>
public sealed class Hole : Clip, ITapFilter
{
    private bool _showGraphic, _onlyAffectChildren;

    /// <summary>Whether the graphic itself is seen.</summary>
    public bool ShowGraphic
    {
        get => _showGraphic;
        set
        {
            _showGraphic = value;
            DrawOrder.Current.MarkStale();
        }
    }

    /// <summary>Whether it is a hole only in what lies below it in the tree.</summary>
    public bool OnlyAffectChildren
    {
        get => _onlyAffectChildren;
        set
        {
            _onlyAffectChildren = value;
            DrawOrder.Current.MarkStale();
        }
    }

    /// <summary>Whether taps inside it reach what is behind; otherwise it is only seen.</summary>
    public bool PassesTaps { get; set; } = true;

    internal override bool IsHole => true;
    internal override Graphic? Outline => Get<Graphic>();

    /// <summary>Its own graphic takes no taps either.</summary>
    bool ITapFilter.TakesTap(Vector2 screen) => !PassesTaps;

    private protected override bool IsTappable(Vector2 world) => !PassesTaps || !IsInside(world);
}
