using System.Collections;

namespace Lantern;

/// <summary>
/// A behaviour or a look that an object has. Made by <see cref="SceneObject.Add{T}"/> or by a template, never with <c>new</c>.
/// Override only the hooks that are needed: the others cost nothing. A hook that throws is logged and stops nothing else.
/// </summary>
public abstract class Component
{
    private readonly HookSet _hooks;
    private bool _isEnabled = true;
    private bool _isCreated, _isOn, _isStarted, _isDoomed, _isEnding, _isGone;
    private Action? _undoWhenDisabled, _undoWhenDestroyed;

    protected Component() => _hooks = HookSet.Of(GetType());

    public SceneObject Object { get; internal set; } = null!;
    public Node Node => Object.Node;

    /// <summary>The node as a layout rectangle; an error when it is none.</summary>
    public LayoutRect Rect => Object.Rect;

    internal bool IsGone => _isGone || Object is { IsGone: true };

    /// <summary>The component's own switch. Its hooks run while it is on and its object is active in the tree.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            Settle();
        }
    }

    // A component that only shows a template's settings has no object.
    public bool ActiveAndEnabled => _isEnabled && Object is { ActiveInTree: true } && !IsGone;

    public T? Get<T>() where T : class => Object.Get<T>();
    public T? GetInChildren<T>(bool inactive = false) where T : class => Object.GetInChildren<T>(inactive);
    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class => Object.GetAllInChildren<T>(inactive);
    public T? GetInParents<T>(bool inactive = false) where T : class => Object.GetInParents<T>(inactive);

    /// <summary>
    /// Runs the steps over several frames, the first one at once. What a step yields says when the next one comes:
    /// null (next frame), <see cref="WaitSeconds"/>, <see cref="WaitRealSeconds"/>, <see cref="WaitUntil"/>,
    /// <see cref="WaitForFrameEnd"/>, another routine, other steps, or a task. The object has to be active.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Object.World.Routines.Start(this, steps);

    /// <summary>Ends it and closes its iterator, so that its finally blocks run. Null and ended routines are fine.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Ends the routines that this component started.</summary>
    public void StopAllRoutines() => Object.World.Routines.StopAll(this);

    /// <summary>Does this once, when the component is next disabled: for what <see cref="OnEnabled"/> has begun.</summary>
    public void UntilDisabled(Action undo) => Keep(ref _undoWhenDisabled, undo);

    /// <summary>Does this once, when the component is destroyed, even if it was never active.</summary>
    public void UntilDestroyed(Action undo) => Keep(ref _undoWhenDestroyed, undo);

    /// <summary>Does now what is kept for <see cref="UntilDisabled"/> and <see cref="UntilDestroyed"/>.</summary>
    public void UndoAll()
    {
        Undo(ref _undoWhenDisabled);
        Undo(ref _undoWhenDestroyed);
    }

    /// <summary>Takes the component from its object at the end of the frame.</summary>
    public void Destroy()
    {
        _isDoomed = true;
        Object.World.Graves.Add(this);
    }

    /// <summary>Once, when the object is first active in the tree, even if the component is disabled.</summary>
    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Once, later in the frame in which the component was first enabled, before any hook that is called each frame.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFrame() { }

    /// <summary>After the frame hooks and routines of all components, before layout and drawing.</summary>
    protected virtual void OnLateFrame() { }

    /// <summary>After the frame was drawn.</summary>
    protected virtual void OnFrameEnd() { }

    /// <summary>Every <see cref="GameTime.FixedDelta"/> seconds of game time: several times in a long frame, not at all in a short one.</summary>
    protected virtual void OnFixedStep() { }

    protected virtual void OnDisabled() { }

    /// <summary>Once, at the end of the frame in which it was destroyed, if it was ever created.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>For the engine's input system: before the frame hooks.</summary>
    internal virtual void OnInput() { }

    /// <summary>For what the engine animates: after frame hooks and routines, before the late hooks.</summary>
    internal virtual void OnAnimation() { }

    protected virtual void OnAppPaused(bool paused) { }
    protected virtual void OnAppFocused(bool focused) { }
    protected virtual void OnAppQuit() { }

    public override string ToString() => $"{GetType().Name} of {Object}";

    /// <summary>Runs the created hook if its time has come.</summary>
    internal void Create()
    {
        if (_isCreated || IsGone || !Object.ActiveInTree)
            return;
        _isCreated = true;
        Call(Hook.Created);
    }

    /// <summary>Runs the enabled or disabled hook if what the component is no longer fits what it should be.</summary>
    internal void Settle()
    {
        bool on = _isCreated && !_isEnding && ActiveAndEnabled;
        if (on == _isOn)
            return;
        _isOn = on;
        if (on)
        {
            Object.World.Enter(this, _hooks, isNew: !_isStarted);
            Call(Hook.Enabled);
        }
        else
        {
            Object.World.Leave(this, _hooks);
            Undo(ref _undoWhenDisabled);
            Call(Hook.Disabled);
        }
    }

    /// <summary>Runs the started hook. False while it has to wait.</summary>
    internal bool Start()
    {
        if (_isStarted || !_isOn)
            return true;
        // Whoever is destroyed before it started, as a second one of its kind, does nothing more.
        if (Object.IsDoomed || _isDoomed)
            return false;
        _isStarted = true;
        Call(Hook.Started);
        return true;
    }

    /// <summary>Runs the last hooks; from then on the component counts as gone.</summary>
    internal void End()
    {
        if (_isEnding)
            return;
        _isEnding = true;
        Settle();
        if (Object.ActiveInTree)
            StopAllRoutines();
        UndoAll();
        if (_isCreated)
            Call(Hook.Destroyed);
        _isGone = true;
        Object.Forget(this);
    }

    internal void Call(Hook hook, bool argument = false)
    {
        if (!_hooks.Has(hook) || hook >= Hook.Input && !_isStarted)
            return;
        try
        {
            switch (hook)
            {
                case Hook.Created: OnCreated(); break;
                case Hook.Enabled: OnEnabled(); break;
                case Hook.Started: OnStarted(); break;
                case Hook.Input: OnInput(); break;
                case Hook.FixedStep: OnFixedStep(); break;
                case Hook.Frame: OnFrame(); break;
                case Hook.Animation: OnAnimation(); break;
                case Hook.LateFrame: OnLateFrame(); break;
                case Hook.FrameEnd: OnFrameEnd(); break;
                case Hook.Disabled: OnDisabled(); break;
                case Hook.Destroyed: OnDestroyed(); break;
                case Hook.AppPaused: OnAppPaused(argument); break;
                case Hook.AppFocused: OnAppFocused(argument); break;
                case Hook.AppQuit: OnAppQuit(); break;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{GetType().Name}.On{hook} of {Object}");
        }
    }

    private void Keep(ref Action? kept, Action undo)
    {
        // Whoever awaited something may come too late.
        if (_isEnding)
            undo();
        else
            kept += undo;
    }

    private static void Undo(ref Action? kept)
    {
        (Action? undo, kept) = (kept, null);
        foreach (Action one in Delegate.EnumerateInvocationList(undo))
            Guard.Run(one, nameof(Undo));
    }
}
