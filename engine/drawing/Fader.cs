namespace Lantern;

/// <summary>Told when a <see cref="Fader"/> above changes whether controls can be used.</summary>
public interface IFaderListener
{
    void OnFaderChanged();
}

/// <summary>Makes all below it more transparent, and can switch off its controls or let taps pass.</summary>
public sealed class Fader : Component
{
    private float _alpha = 1;
    private bool _interactable = true;

    /// <summary>From 0, invisible, to 1. Faders inside each other multiply.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_alpha == value)
                return;
            _alpha = value;
            DrawOrder.Current.MarkChanged();
        }
    }

    /// <summary>Whether controls below can be used.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            TellBelow(Node);
        }
    }

    /// <summary>Whether what lies below takes taps at all; otherwise they reach what is behind.</summary>
    public bool BlocksTaps { get; set; } = true;

    /// <summary>The next fader up, as of the last look at the tree.</summary>
    internal Fader? Above { get; set; }

    /// <summary>The alpha of all faders from here up, multiplied.</summary>
    internal float TotalAlpha { get; set; } = 1;

    internal bool LetsTapsReach => BlocksTaps && (Above?.LetsTapsReach ?? true);

    /// <summary>Whether the faders at and above a node let its controls be used.</summary>
    public static bool AllowsInput(Node node)
    {
        for (Node? at = node; at != null; at = at.Parent)
        {
            if (at.Object.Get<Fader>() is { Enabled: true, _interactable: false })
                return false;
        }
        return true;
    }

    protected override void OnEnabled() => Changed();

    protected override void OnDisabled() => Changed();

    private static void TellBelow(Node node)
    {
        IReadOnlyList<Component> components = node.Object.Components;
        for (int i = 0; i < components.Count; i++)
            (components[i] as IFaderListener)?.OnFaderChanged();
        foreach (Node child in node)
            TellBelow(child);
    }

    private void Changed()
    {
        DrawOrder.Current.MarkStale();
        if (!_interactable)
            TellBelow(Node);
    }
}
