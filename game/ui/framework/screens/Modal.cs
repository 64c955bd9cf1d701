using System.Collections;
using Core;
using Server;
using Veltrane;
using Vuxo.Audio;

namespace UI.Modals;

/// <summary>
/// The base of all dialogs. The screen manager makes each from the template that bears its class's name, and shows it when its
/// turn comes. The template's second child is the panel that pops in.
/// </summary>
public abstract class Modal : Component
{
    [Authored(Optional = true)]
    protected Priority priority = Priority.Medium;

    [Authored(Optional = true)]
    protected bool hidesGame;

    [Authored(Optional = true)]
    protected bool animates = true;

    [Authored(Optional = true)]
    protected bool allowMultipleInstances = true;

    [Authored(Optional = true)]
    protected Button? _closeButton;

    protected ScreenManager _screenManager = null!;

    /// <summary>Called once, when the dialog closes. The next one is shown before that is over.</summary>
    public Action? OnClose;

    private Routine? _scaleUpRoutine;
    private bool _isClosed;

    public enum Priority
    {
        /// <summary>Above all others.</summary>
        High = 0,
        Medium = 1,
        Low = 2,
    }

    public Priority modalPriority => priority;

    /// <summary>Whether screen, header and footer go while the dialog is shown.</summary>
    public bool HidesGame => hidesGame;

    /// <summary>False opens no second dialog of the class while one is on top or waits.</summary>
    public bool AllowMultipleInstances => allowMultipleInstances;

    /// <summary>Whether it has its turn before the others that wait: what it asks leads back to it.</summary>
    public virtual bool ComesFirst => false;

    /// <summary>Whether it lets the others speak first, also those that open in the same moment.</summary>
    public virtual bool ComesLast => false;

    /// <summary>Whether what it sells in an event is worth nothing any more when that is over. It closes then.</summary>
    public virtual bool EndsWithEvent => false;

    public virtual bool AllowBackButtonClosing => true;

    /// <summary>The button that tutorials point at.</summary>
    public virtual Button? PositiveButton { get; protected set; }

    public virtual Button? NegativeButton { get; protected set; }

    /// <summary>Whether it shows a close button besides its main one.</summary>
    public bool CanBeDismissed => _closeButton is { Object.Active: true } && _closeButton != PositiveButton;

    protected DependencyContainer DependencyContainer { get; private set; } = null!;

    /// <summary>True from the call of <see cref="Close"/> on, while the dialog itself stays until the frame ends.</summary>
    protected bool IsClosed => _isClosed;

    private static IPlotPointService PlotPoints => PexilLoader.Instance.DependencyContainer!.Resolve<IPlotPointService>();

    /// <summary>
    /// Called when the dialog has been made, perhaps long before it is shown. A dialog that needs to be told something has an
    /// Initialize of its own, which begins with this one and is called by whoever opens it.
    /// </summary>
    public virtual void Initialize()
    {
        DependencyContainer = PexilLoader.Instance.DependencyContainer!;
        _screenManager = DependencyContainer.Resolve<ScreenManager>();
    }

    /// <summary>The dialog is on top now. That can happen more than once.</summary>
    public virtual void OnShown()
    {
    }

    public void ResumePlotPointPlayback() => PlotPoints.ResumePlayback();

    /// <summary>For dialogs that no tutorial may interrupt.</summary>
    public void PausePlotPointPlayback() => PlotPoints.PausePlayback();

    /// <summary>Leaves the player only the other buttons.</summary>
    public void HideCloseButton() => _closeButton?.Object.SetActive(false);

    public void ShowCloseButton() => _closeButton?.Object.SetActive(true);

    /// <summary>Ends the dialog for good.</summary>
    public virtual void Close()
    {
        if (_isClosed) return;
        _isClosed = true;
        UndoAll();
        foreach (Action listener in Delegate.EnumerateInvocationList(OnClose))
        {
            try
            {
                listener();
            }
            catch (Exception failure)
            {
                Debug.LogException(failure);
            }
        }
        if (!string.IsNullOrWhiteSpace(ScreenManager.SoundCloseModal)) Sounds.PlaySound(ScreenManager.SoundCloseModal);
        UserService.Instance.UserSaver.RequestSave(immediately: false, critical: false).DoNotAwait();
        Object.Destroy();
    }

    /// <summary>The button does this and closes the dialog, once, however quickly it is pressed again.</summary>
    protected void CloseAfter(Button button, Action action) => button.Clicked.Add(() =>
    {
        if (_isClosed) return;
        action();
        Close();
    });

    protected override void OnEnabled()
    {
        if (animates && _scaleUpRoutine is null) _scaleUpRoutine = StartRoutine(ScaleUp());
    }

    protected override void OnDisabled()
    {
        StopRoutine(_scaleUpRoutine);
        _scaleUpRoutine = null;
    }

    private IEnumerator ScaleUp()
    {
        if (Node.ChildCount < 2) yield break;
        Node panel = Node.GetChild(1);
        Fader fader = Get<Fader>() ?? Object.Add<Fader>();
        for (float shown = 0.5f; ; shown = shown * 0.5f + 0.5f)
        {
            fader.Alpha = shown;
            panel.LocalScale = new(shown);
            // Reached after 25 frames: there is no number between this one and the one before.
            if (shown == 1) break;
            yield return null;
        }
        fader.Destroy();
        _scaleUpRoutine = null;
    }
}
