namespace Lantern;

/// <summary>What the layout remembers about one rectangle, so that only what changed is worked out again.</summary>
internal struct LayoutState
{
    /// <summary>The group that arranges the children, while it is on.</summary>
    public LayoutGroup? Group;

    /// <summary>How many enabled components here set places or sizes.</summary>
    public int Controllers;

    public AxisState Horizontal, Vertical;

    public struct AxisState
    {
        public LayoutSize Wanted;
        public bool IsMeasured, MeasureDue, ArrangeDue;
    }
}
