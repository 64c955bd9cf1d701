using System.Numerics;

namespace UI;

/// <summary>A named place inside a scroll view, which an <see cref="AnchorHandler"/> can scroll to.</summary>
public class Anchor : Component
{
    [Authored(Optional = true)]
    public string Name = "";

    /// <summary>Kept by who shows arrows to things that are off the screen.</summary>
    public State state;

    public enum State
    {
        InView = 0,
        Above = 1,
        Below = 2,
    }

    public LayoutRect RectTransform => Rect;

    public Vector3 Position => new(0, Rect.Height / 2, 0);
}
