namespace Lantern;

/// <summary>Toggles of which one is on, as in a row of tabs.</summary>
public sealed class ToggleGroup : Component
{
    private readonly List<Toggle> _toggles = [];

    /// <summary>The one that is on.</summary>
    public Toggle? Chosen => _toggles.Find(static toggle => toggle.IsOn);

    internal void Enter(Toggle toggle)
    {
        _toggles.Add(toggle);
        if (toggle.IsOn)
            TurnOffOthers(toggle, tell: true);
    }

    internal void Leave(Toggle toggle) => _toggles.Remove(toggle);

    /// <summary>Whether it must stay on because it is the only one.</summary>
    internal bool Keeps(Toggle toggle) => !_toggles.Exists(other => other != toggle && other.IsOn);

    internal void TurnOffOthers(Toggle chosen, bool tell)
    {
        // A listener may close the page that the toggles are on.
        foreach (Toggle toggle in _toggles.ToArray())
        {
            if (toggle == chosen)
                continue;
            if (tell)
                toggle.IsOn = false;
            else
                toggle.SetSilently(false);
        }
    }
}
