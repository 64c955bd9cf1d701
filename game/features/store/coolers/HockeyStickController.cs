/*
 * Drives the swing as a state machine that OnFrame advances by at most one state per frame. The
 * usual path is Entering, Idle, Swiping, Firing, Finished; a swipe let go too early goes through
 * Returning back to Idle. How far the swing has come is kept in a float parameter of the animator,
 * which the states read and write through Progress. On its way through Firing it calls
 * CoolerModal.OpenCooler once, and at the end it hides its own object.
 */
using System.Numerics;
using Vuxo.Audio;

namespace UI.Modals;

/// <summary>The oar that knocks a crate open. It follows a swipe anywhere on the screen; a short tap swings it as well.</summary>
public class HockeyStickController : Component
{
    private const float LongestTapSeconds = 0.3f, WidestTap = 0.1f;

    [Authored]
    private float _swipeDistanceWorldSpace;

    /// <summary>How far into the swing a whole swipe leads, from 0 to 1.</summary>
    [Authored]
    private float _swipeAnimationEnd;

    /// <summary>Where in the swing the crate is hit.</summary>
    [Authored]
    private float _swipeAnimationCoolerOpen;

    [Authored]
    private float _swipeReturnAnimationSpeed;

    [Authored]
    private float _swipeFireAnimationSpeed;

    [Authored(Optional = true)]
    private string _swipeProgressParamName = "SwipeProgress";

    [Authored]
    private SceneObject _swipePrompt = null!;

    [Authored]
    private CoolerModal _coolerModal = null!;

    private Animator _animator = null!;
    /// <summary>
    /// The id of the animator parameter, looked up once in OnStarted; Progress can't be used before
    /// that.
    /// </summary>
    private int _swipeProgressParam;
    private Vector2 _swipeStart;
    private float _swipeTime;
    private bool _coolerOpened;

    /// <summary>The player has tapped before the oar was there.</summary>
    private bool _isTapDue;

    public enum HockeyStickState
    {
        Entering = 0,
        Idle = 1,
        Swiping = 2,
        Returning = 3,
        Firing = 4,
        Finished = 5,
    }

    /// <summary>
    /// Starts as Entering, the zero value, so presses are not acted on until the animator has
    /// reached the state that OnFrame waits for.
    /// </summary>
    public HockeyStickState State { get; set; }

    private static Vector2 Pointer => Camera.Main!.ScreenToWorld(InputState.PointerPosition).AsVector2();

    private float Progress
    {
        get => _animator.GetFloat(_swipeProgressParam);
        set => _animator.SetFloat(_swipeProgressParam, value);
    }

    protected override void OnStarted()
    {
        _animator = Get<Animator>()!;
        _swipeProgressParam = Animator.Id(_swipeProgressParamName);
        _swipePrompt.SetActive(true);
        // A tap in any other state sets this to false, so taps made during a swing or a return are
        // not saved up for later.
        _coolerModal.TapArea.Clicked.Add(() => _isTapDue = State is HockeyStickState.Entering or HockeyStickState.Idle);
    }

    protected override void OnFrame()
    {
        switch (State)
        {
            case HockeyStickState.Entering when _animator.CurrentState.Is("HockeyStickEnter"):
                State = HockeyStickState.Idle;
                break;
            case HockeyStickState.Idle:
                AwaitPress();
                break;
            case HockeyStickState.Swiping:
                FollowSwipe();
                break;
            case HockeyStickState.Returning:
                Return();
                break;
            case HockeyStickState.Firing:
                Swing();
                break;
        }
    }

    private void AwaitPress()
    {
        Progress = 0;
        // A remembered tap starts a swipe without a finger on the screen. In the next frame
        // FollowSwipe finds the pointer up, hardly any time gone and no distance covered, and so
        // takes it for a tap and fires.
        if (!InputState.PointerPressed && !_isTapDue) return;
        _isTapDue = false;
        State = HockeyStickState.Swiping;
        _swipeStart = Pointer;
        _swipeTime = GameTime.Now;
    }

    private void FollowSwipe()
    {
        float share = Vector2.Distance(_swipeStart, Pointer) / _swipeDistanceWorldSpace;
        // Scales the swipe to its part of the animation: with an end of 0.4, half the distance
        // gives 0.5 * 0.4 = 0.2. Swing carries on from this value, so the oar doesn't jump when it
        // fires.
        Progress = Math.Min(share, 1) * _swipeAnimationEnd;
        _swipePrompt.SetActive(false);
        // Not "released in this frame": a quick click is over within the frame of its press.
        bool isLetGo = !InputState.PointerDown;
        bool isTap = isLetGo && GameTime.Now - _swipeTime < LongestTapSeconds && share < WidestTap;
        // A full swipe fires while the finger is still down; only a tap has to be let go first.
        if (share >= 1 || isTap)
        {
            State = HockeyStickState.Firing;
            Sounds.PlaySound(_coolerModal.hockeyStickSound);
        }
        else if (isLetGo)
        {
            State = HockeyStickState.Returning;
        }
    }

    private void Return()
    {
        // The speed is progress per second, whatever the frame rate: at a speed of 2, a progress
        // of 0.4 takes 0.2 seconds to run back.
        Progress = Math.Max(0, Progress - _swipeReturnAnimationSpeed * GameTime.Delta);
        bool isBack = Progress <= 0.001f;
        if (isBack) State = HockeyStickState.Idle;
        _swipePrompt.SetActive(isBack);
    }

    private void Swing()
    {
        Progress = Math.Min(1, Progress + _swipeFireAnimationSpeed * GameTime.Delta);
        _swipePrompt.SetActive(false);
        // Compares with "at least", since a frame's step can leap over the exact point, and the
        // flag keeps later frames from opening the crate again. This has to stay ahead of the
        // check for the end: one long frame may both hit the crate and finish the swing.
        if (Progress >= _swipeAnimationCoolerOpen && !_coolerOpened)
        {
            _coolerOpened = true;
            _coolerModal.OpenCooler();
        }
        if (Progress < 0.99f) return;
        State = HockeyStickState.Finished;
        Object.SetActive(false);
    }
}
