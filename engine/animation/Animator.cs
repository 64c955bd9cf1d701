namespace Lantern;

/// <summary>
/// Plays the states of a graph on its object. While nothing changes it costs nothing. Switching the component off holds it
/// where it is; when its object becomes inactive it starts again from the first state, unless it keeps its state.
/// </summary>
public sealed class Animator : Component, IMoving
{
    private AnimationGraph? _motions;
    private AnimationPlayer? _player;
    private float _speed = 1;

    [Authored]
    public AnimationGraph? Motions
    {
        get => _motions;
        set
        {
            _motions = value;
            _player = null;
            Wake();
        }
    }

    /// <summary>How fast all clips run: 1 is their own speed, 0 holds them.</summary>
    public float Speed
    {
        get => _speed;
        set
        {
            _speed = value;
            Wake();
        }
    }

    public bool KeepStateWhileInactive { get; set; }

    /// <summary>Called when a state begins, also when it is entered again.</summary>
    public Signal<AnimatorState> StateEntered { get; } = new();

    public IReadOnlyList<AnimationParameter> Parameters => _motions?.Parameters ?? [];

    /// <summary>The state that it is in, or will be in from this frame on if another was asked for.</summary>
    public AnimatorState CurrentState => Player?.Current ?? default;

    bool IMoving.IsMoving { get; set; }

    private AnimationPlayer? Player => _player ??= _motions == null ? null : new AnimationPlayer(this, _motions);

    /// <summary>The number for a state's or parameter's name, the same in every run.</summary>
    public static int Id(string name)
    {
        uint hash = 2166136261;
        foreach (char letter in name)
            hash = (hash ^ letter) * 16777619;
        return (int)hash;
    }

    public bool GetBool(string name) => GetBool(Id(name));
    public bool GetBool(int id) => Get(id) != 0;
    public int GetInt(string name) => GetInt(Id(name));
    public int GetInt(int id) => (int)Get(id);
    public float GetFloat(string name) => GetFloat(Id(name));
    public float GetFloat(int id) => (float)Get(id);

    public void SetBool(string name, bool value) => SetBool(Id(name), value);
    public void SetBool(int id, bool value) => Set(id, value ? 1 : 0);
    public void SetInt(string name, int value) => SetInt(Id(name), value);
    public void SetInt(int id, int value) => Set(id, value);
    public void SetFloat(string name, float value) => SetFloat(Id(name), value);
    public void SetFloat(int id, float value) => Set(id, value);
    public void SetTrigger(string name) => SetTrigger(Id(name));
    public void SetTrigger(int id) => Set(id, 1);
    public void ResetTrigger(string name) => ResetTrigger(Id(name));
    public void ResetTrigger(int id) => Set(id, 0);

    /// <summary>Goes to the state at once.</summary>
    public void Play(string state) => Play(Id(state));

    public void Play(int stateId)
    {
        if (_motions?.FindState(stateId) is { } state)
        {
            Player!.Play(state);
            Wake();
        }
        else
        {
            Log.Warning($"{this} has no such state to play.");
        }
    }

    protected override void OnEnabled()
    {
        Player?.Show();
        Wake();
    }

    protected override void OnDisabled()
    {
        if (!KeepStateWhileInactive && !Object.ActiveInTree)
            _player?.Restart();
    }

    bool IMoving.Move(float seconds) => ActiveAndEnabled && Player?.Step(seconds) == true;

    /// <summary>Calls the event's method on every component of the object that has it and takes what the event brings.</summary>
    internal void Call(ClipEvent due)
    {
        bool isHeard = false;
        IReadOnlyList<Component> components = Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (due.FindIn(components[i].GetType()) is not { } method)
                continue;
            isHeard = true;
            try
            {
                method.Invoke(components[i], due.ArgumentFor(method));
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{components[i]}.{due.Method}, called by a clip");
            }
        }
        if (!isHeard)
            Log.Error($"{this}: a clip calls {due.Method}, which no component beside it has.");
    }

    private void Wake()
    {
        if (ActiveAndEnabled && _motions != null)
            Motion.Add(this);
    }

    private double Get(int id) => _motions?.FindParameter(id) is int index and >= 0 ? Player![index] : 0;

    private void Set(int id, double value)
    {
        int index = _motions?.FindParameter(id) ?? -1;
        if (index < 0)
        {
            Log.Error($"{this} has no such parameter to set, only: {string.Join(", ", Parameters.Select(known => known.Name))}");
            return;
        }
        Player![index] = value;
        Wake();
    }
}

/// <summary>Where an animator is.</summary>
/// <param name="NormalizedTime">How far the clip has come: 1 is its end, above 1 are further rounds or the time since.</param>
public readonly record struct AnimatorState(string Name, int Id, float NormalizedTime, float Length)
{
    internal AnimatorState(AnimationState state, float normalizedTime) : this(state.Name, state.Id, normalizedTime, state.Length) { }

    public bool Is(string name) => Name == name;
}
