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

    /// <summary>Names a row of the town, its upper and its lower end as everybody looks them up.</summary>
    public static void NameRow(string name, Anchor row, Anchor top, Anchor bottom)
    {
        row.Name = name;
        top.Name = name + ":TOP";
        bottom.Name = name + ":BOTTOM";
    }
}
