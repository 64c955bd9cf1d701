namespace Lantern;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>How a control shows its state.</summary>
public enum ControlTransition
{
    None,
    Tint,
    SpriteSwap,

    /// <summary>Sets the trigger named like the state on the animator of the same object.</summary>
    Animation,
}

/// <summary>Something that the player can press, and that shows it.</summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IFaderListener
{
    private const float TintSeconds = 0.08f;

    private bool _interactable = true, _isPressed, _isUnderPointer, _isSelected;
    private ControlState _state;
    private Tween? _tinting;

    /// <summary>What changes with the state; the graphic of the same object if it isn't set.</summary>
    [Authored(Optional = true)]
    public Graphic? TargetGraphic { get; set; }

    public ControlTransition Transition { get; set; } = ControlTransition.Tint;
    public StateSprites Sprites { get; set; } = new();

    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            RefreshState();
        }
    }

    public ControlState State => _state;

    /// <summary>Whether it can be pressed: it allows it, and so does every fader above it.</summary>
    public bool IsInteractable() => _interactable && Fader.AllowsInput(Node);

    public virtual void OnPointerDown(PointerInfo pointer)
    {
        _isPressed = true;
        RefreshState();
    }

    public virtual void OnPointerUp(PointerInfo pointer)
    {
        _isPressed = false;
        RefreshState();
    }

    public void OnPointerEnter(PointerInfo pointer)
    {
        _isUnderPointer = true;
        RefreshState();
    }

    public void OnPointerExit(PointerInfo pointer)
    {
        _isUnderPointer = false;
        RefreshState();
    }

    public void OnFaderChanged() => RefreshState();

    protected override void OnEnabled()
    {
        TargetGraphic ??= Get<Graphic>();
        _state = FindState();
        OnStateChanged(_state, instant: true);
    }

    protected override void OnDisabled()
    {
        _isPressed = _isUnderPointer = _isSelected = false;
        _tinting?.Stop();
    }

    /// <summary>Shows a state. An instant change has no transition: the control has just appeared.</summary>
    protected virtual void OnStateChanged(ControlState state, bool instant)
    {
        switch (Transition)
        {
            case ControlTransition.Tint when TargetGraphic is { } graphic:
                _tinting?.Stop();
                if (instant)
                    graphic.Tint = TintOf(state);
                else if (graphic.Tint != TintOf(state))
                    _tinting = Tween.To(this, graphic.Tint, TintOf(state), TintSeconds, Ease.Linear, tint => graphic.Tint = tint);
                break;
            case ControlTransition.SpriteSwap when TargetGraphic is Picture picture:
                picture.OverrideSprite = Sprites[state];
                break;
            case ControlTransition.Animation when Get<Animator>() is { } animator:
                animator.SetTrigger(state.ToString());
                break;
        }
    }

    protected void SetSelected(bool on)
    {
        _isSelected = on;
        RefreshState();
    }

    /// <summary>Shows the state if it has changed.</summary>
    private void RefreshState()
    {
        ControlState state = FindState();
        if (state == _state || !ActiveAndEnabled)
            return;
        _state = state;
        OnStateChanged(state, instant: false);
    }

    private static Color TintOf(ControlState state) => state switch
    {
        ControlState.Pressed => new Color(0.8f, 0.8f, 0.8f),
        ControlState.Disabled => new Color(0.75f, 0.75f, 0.75f, 0.6f),
        _ => Color.White,
    };

    private ControlState FindState() =>
        !IsInteractable() ? ControlState.Disabled
        : _isPressed ? _isUnderPointer ? ControlState.Pressed : ControlState.Normal
        : _isSelected ? ControlState.Selected
        : _isUnderPointer ? ControlState.Highlighted
        : ControlState.Normal;
}
