using System.Numerics;

namespace Lantern;

/// <summary>
/// Tells widgets and tap areas what the pointer does to them. Only the topmost thing under the pointer is asked, then what
/// it lies in. While no enabled one exists, nothing can be tapped.
/// </summary>
public sealed class PointerInput : Component
{
    /// <summary>A press that follows another one faster than this, at the same place, is the second half of a double click.</summary>
    public const float DoubleClickSeconds = 0.5f;

    /// <summary>How much further than a drag's threshold its two presses may lie apart: a quick hand isn't a steady one.</summary>
    private const float DoubleClickReach = 3;

    /// <summary>The longest that <see cref="EndClicks"/> holds: who still clicks then wants what is there.</summary>
    private const float MostClicksSeconds = 2;

    private readonly PointerInfo _pointer = new();
    private readonly List<Surface> _hits = [];

    /// <summary>All that the present press lay on.</summary>
    private readonly List<SceneObject> _beneath = [];

    // What the present press is about: who was told of it, who could be clicked or dragged, and whom the pointer is over.
    private SceneObject? _clicked, _dragged, _entered;
    private bool _isDown;
    private double _restsUntil = double.NegativeInfinity;

    /// <summary>The enabled one; the latest, if there are several.</summary>
    public static PointerInput? Current => ProcessState.Of<State>().Enabled is [.., var latest] ? latest : null;

    /// <summary>How far a press must travel to become a drag, in pixels.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>Who was told of the present press.</summary>
    public SceneObject? Pressed { get; private set; }

    /// <summary>Who has the keyboard.</summary>
    public SceneObject? Selected { get; private set; }

    /// <summary>Gives the keyboard to an object with an <see cref="ISelectable"/>, or takes it from whoever has it.</summary>
    public void Select(SceneObject? thing)
    {
        if (thing == Selected)
            return;
        SceneObject? before = Selected;
        Selected = thing;
        Tell<ISelectable>(before, static (receiver, _) => receiver.OnDeselected());
        Tell<ISelectable>(thing, static (receiver, _) => receiver.OnSelected());
    }

    /// <summary>Ignores every press for so long, such as the second half of a double click that would hit what has just appeared.</summary>
    public void Rest(float seconds) => _restsUntil = GameTime.UnscaledNowPrecise + seconds;

    /// <summary>
    /// What the player has been clicking at is over: further clicks at the same place, as fast as a double click, reach nothing
    /// until there is a pause.
    /// </summary>
    public static void EndClicks() => ProcessState.Of<Clicks>().OverUntil = GameTime.UnscaledNowPrecise + MostClicksSeconds;

    /// <summary>Whether a press on the middle of it would get to it, or to something in it.</summary>
    public bool Reaches(LayoutRect thing) =>
        TopmostAt(View.Current.ToScreen(Vector2.Transform(thing.Rect.Center, thing.LocalToWorld)))?.Node.IsChildOf(thing) == true;

    /// <summary>Clicks an object from code, whatever lies over it.</summary>
    public void Click(SceneObject thing) => Tell<IPointerClick>(thing, static (receiver, pointer) => receiver.OnPointerClick(pointer));

    /// <summary>The nearest object, from this one upwards, with an enabled receiver of this kind.</summary>
    public static SceneObject? FindReceiver<T>(SceneObject? from) where T : class
    {
        // What a listener has just destroyed is still there in this frame, but nobody means it any more.
        if (from is { IsDoomed: true })
            return null;
        for (Node? at = from?.Node; at != null; at = at.Parent)
        {
            foreach (Component component in at.Object.Components)
            {
                if (component is T && component.ActiveAndEnabled)
                    return at.Object;
            }
        }
        return null;
    }

    /// <summary>Tells every receiver of this kind that the object has. One that fails is logged and stops no other.</summary>
    public static void Tell<T>(SceneObject? thing, PointerInfo pointer, Action<T, PointerInfo> tell) where T : class
    {
        if (!thing.Exists())
            return;
        IReadOnlyList<Component> components = thing.Components;
        // Receivers may add or take components while they are told.
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not T receiver || !components[i].Enabled)
                continue;
            try
            {
                tell(receiver, pointer);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"{typeof(T).Name[1..]} of {components[i]}");
            }
        }
    }

    protected override void OnEnabled() => ProcessState.Of<State>().Enabled.Add(this);

    protected override void OnDisabled()
    {
        ProcessState.Of<State>().Enabled.Remove(this);
        Cancel();
        Select(null);
    }

    internal override void OnInput()
    {
        if (Current != this)
            return;
        if (Selected != null && (!Selected.Exists() || !Selected.ActiveInTree))
            Select(null);
        IReadOnlyList<PointerEvent> events = InputState.Events;
        for (int i = 0; i < events.Count && ActiveAndEnabled; i++)
        {
            PointerEvent pointer = events[i];
            // A fast mouse reports more moves than there are frames: only where it got to counts.
            if (pointer.Action == PointerAction.Move && i + 1 < events.Count && events[i + 1].Action == PointerAction.Move)
                continue;
            Take(pointer);
        }
    }

    private void Take(PointerEvent pointer)
    {
        _pointer.Delta = pointer.Position - _pointer.Position;
        _pointer.Position = pointer.Position;
        _pointer.Wheel = pointer.Wheel;
        switch (pointer.Action)
        {
            case PointerAction.Press:
                Cancel();
                ProcessState.Of<Clicks>().Note(pointer.Position, DoubleClickReach * DragThreshold);
                if (InputState.Since >= _restsUntil)
                    Press();
                break;
            case PointerAction.Move when _isDown:
                Move();
                break;
            case PointerAction.Release when _isDown:
                Move();
                Release();
                break;
            case PointerAction.Cancel:
                Cancel();
                break;
            case PointerAction.Wheel:
                Tell<IScroll>(FindReceiver<IScroll>(Look()), static (receiver, info) => receiver.OnScroll(info));
                break;
        }
    }

    private void Press()
    {
        _isDown = true;
        _pointer.PressPosition = _pointer.Position;
        SceneObject? hit = LookAtKnown();
        _beneath.Clear();
        foreach (Surface under in _hits)
            _beneath.Add(under.Object);
        Enter(hit);
        Select(FindReceiver<ISelectable>(hit));
        Pressed = FindReceiver<IPointerDown>(hit);
        _clicked = FindReceiver<IPointerClick>(hit);
        _dragged = FindReceiver<IDrag>(hit);
        Tell<IPointerDown>(Pressed, static (receiver, pointer) => receiver.OnPointerDown(pointer));
        Tell<IDragReady>(_dragged, static (receiver, pointer) => receiver.OnDragReady(pointer));
    }

    private void Move()
    {
        Enter(Look());
        if (_dragged is { ActiveInTree: false })
            EndDrag();
        if (_dragged == null || _pointer.Delta == Vector2.Zero)
            return;
        if (!_pointer.IsDragging)
        {
            if (Vector2.Distance(_pointer.Position, _pointer.PressPosition) < DragThreshold)
                return;
            _pointer.IsDragging = true;
            // Whoever is dragged himself stays pressed, as a slider does; anyone else is no longer meant.
            if (Pressed != _dragged)
                LetGo();
            _clicked = null;
            Tell<IDragBegin>(_dragged, static (receiver, pointer) => receiver.OnDragBegin(pointer));
        }
        Tell<IDrag>(_dragged, static (receiver, pointer) => receiver.OnDrag(pointer));
    }

    private void Release()
    {
        SceneObject? clicked = _clicked != null && (FindReceiver<IPointerClick>(_pointer.Hit) == _clicked || HasShrunkAway(_clicked)) ? _clicked : null;
        Finish();
        Tell<IPointerClick>(clicked, static (receiver, pointer) => receiver.OnPointerClick(pointer));
    }

    /// <summary>
    /// Whether the pointer has stayed, and has met only what lay there anyway: a button that sinks under the finger gives way at its
    /// edge, but is still meant.
    /// </summary>
    private bool HasShrunkAway(SceneObject clicked) =>
        clicked is { ActiveInTree: true, IsDoomed: false }
        && Vector2.Distance(_pointer.Position, _pointer.PressPosition) < DragThreshold
        && (_pointer.Hit == null || _beneath.Contains(_pointer.Hit));

    /// <summary>Ends a press that is no click.</summary>
    private void Cancel()
    {
        if (_isDown)
            Finish();
    }

    private void Finish()
    {
        _isDown = false;
        _clicked = null;
        LetGo();
        Enter(null);
        EndDrag();
    }

    private void EndDrag()
    {
        SceneObject? dragged = _pointer.IsDragging ? _dragged : null;
        _dragged = null;
        Tell<IDragEnd>(dragged, static (receiver, pointer) => receiver.OnDragEnd(pointer));
        _pointer.IsDragging = false;
    }

    private void LetGo()
    {
        SceneObject? pressed = Pressed;
        Pressed = null;
        Tell<IPointerUp>(pressed, static (receiver, pointer) => receiver.OnPointerUp(pointer));
    }

    private void Enter(SceneObject? hit)
    {
        SceneObject? entered = FindReceiver<IPointerEnter>(hit);
        if (entered == _entered)
            return;
        SceneObject? before = _entered;
        _entered = entered;
        Tell<IPointerExit>(before, static (receiver, pointer) => receiver.OnPointerExit(pointer));
        Tell<IPointerEnter>(entered, static (receiver, pointer) => receiver.OnPointerEnter(pointer));
    }

    private SceneObject? Look() => _pointer.Hit = TopmostAt(_pointer.Position);

    /// <summary>
    /// The second half of a double click is meant for what the first one pressed: it does nothing to what has come up since, such as
    /// the button of a dialog that nobody has read, nor to what a closed dialog has uncovered. What has yet to be drawn can't be meant.
    /// </summary>
    private SceneObject? LookAtKnown()
    {
        // What came up in this frame lies in its place only now.
        World.Current.StartNewcomers();
        Layout.Update();
        SceneObject? meant = FindReceiver<IPointerClick>(Look());
        Clicks clicks = ProcessState.Of<Clicks>();
        bool isSecond = clicks.IsFollowing && InputState.Since - clicks.HeardAt <= DoubleClickSeconds;
        if (_hits is [{ IsAwaited: false } topmost, ..]
            && (topmost.ShownSince >= (isSecond ? clicks.HeardInFrame : GameTime.Frame)
                || (isSecond && clicks.Meant != null && clicks.Meant != meant)
                || InputState.Since < clicks.OverUntil))
        {
            return _pointer.Hit = null;
        }
        clicks.Hear(meant);
        return _pointer.Hit;
    }

    private SceneObject? TopmostAt(Vector2 screen)
    {
        _hits.Clear();
        HitTest.All(screen, _hits);
        return _hits.Count > 0 ? _hits[0].Object : null;
    }

    private void Tell<T>(SceneObject? thing, Action<T, PointerInfo> tell) where T : class => Tell(thing, _pointer, tell);

    private sealed class State
    {
        public readonly List<PointerInput> Enabled = [];
    }

    /// <summary>The latest presses, whichever input took them: the first half of a double click may bring up another.</summary>
    private sealed class Clicks
    {
        private double _pressedAt = double.NegativeInfinity;
        private Vector2 _place;

        /// <summary>Whether the latest one came soon after another at the same place.</summary>
        public bool IsFollowing { get; private set; }

        public double OverUntil { get; set; } = double.NegativeInfinity;

        // The last one that was let through. Those that are ignored don't renew its time, or fast clicks would never get on.
        public double HeardAt { get; private set; } = double.NegativeInfinity;
        public int HeardInFrame { get; private set; }
        public SceneObject? Meant { get; private set; }

        public void Note(Vector2 place, float tolerance)
        {
            IsFollowing = InputState.Since - _pressedAt <= DoubleClickSeconds && Vector2.Distance(place, _place) <= tolerance;
            (_pressedAt, _place) = (GameTime.UnscaledNowPrecise, place);
            if (!IsFollowing)
                OverUntil = double.NegativeInfinity;
        }

        public void Hear(SceneObject? meant) => (HeardAt, HeardInFrame, Meant) = (GameTime.UnscaledNowPrecise, GameTime.Frame, meant);
    }
}
