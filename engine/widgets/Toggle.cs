namespace Lantern;

/// <summary>A switch that each press turns over. In a group, at most one is on.</summary>
public class Toggle : Control, IPointerClick
{
    private bool _isOn;

    /// <summary>Shown while it is on.</summary>
    [Authored(Optional = true)]
    public Graphic? Mark { get; set; }

    [Authored(Optional = true)]
    public ToggleGroup? Group { get; set; }

    /// <summary>Called with the new value, whoever changed it.</summary>
    public Signal<bool> Changed { get; } = new();

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, tell: true);
    }

    /// <summary>Turns it on or off without telling its listeners.</summary>
    public void SetSilently(bool on) => Set(on, tell: false);

    public void OnPointerClick(PointerInfo pointer)
    {
        if (IsInteractable())
            IsOn = !_isOn;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Group?.Enter(this);
        ShowMark();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Group?.Leave(this);
    }

    private void Set(bool on, bool tell)
    {
        if (on == _isOn || !on && ActiveAndEnabled && Group?.Keeps(this) == true)
            return;
        _isOn = on;
        ShowMark();
        if (on && ActiveAndEnabled)
            Group?.TurnOffOthers(this, tell);
        if (tell)
            Changed.Invoke(on);
    }

    private void ShowMark()
    {
        if (Mark != null)
            Mark.Enabled = _isOn;
    }
}
