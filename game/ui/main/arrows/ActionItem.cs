namespace UI;

/// <summary>A place of the town where the player can do something. Two items with the same anchor are the same item.</summary>
public class ActionItem(Anchor anchor) : IComparable<ActionItem>
{
    /// <summary>Where the place ends below, if it is higher than its anchor.</summary>
    public Anchor? bottomAnchor;

    /// <summary>Keeps <see cref="scrollPosition"/> as it was set.</summary>
    public bool OverrideAnchorPosition;

    private Anchor.State _state;

    public int objectGuid { get; } = anchor.Object.Id;

    public Anchor anchor { get; } = anchor;

    /// <summary>The scroll view's position that shows the place: from 0 at the foot of the town to 1 at its top.</summary>
    public float scrollPosition { get; set; }

    public bool isTarget { get; set; }

    /// <summary>Where the place is from what the player sees. The anchors are told as well.</summary>
    public Anchor.State state
    {
        get => _state;
        set
        {
            _state = value;
            anchor.state = value;
            if (bottomAnchor is not null) bottomAnchor.state = value;
        }
    }

    public int CompareTo(ActionItem? other) => other is null ? 1 : scrollPosition.CompareTo(other.scrollPosition);
}
