using System.Collections;

namespace Veltrane;

/// <summary>Waits for a control of the game, lifts it above the tutorial, points at it, and completes when it is tapped.</summary>
public abstract class ActionIndicatorAction<TData> : GameAction<TData> where TData : ActionIndicatorActionData
{
    private const float PatienceSeconds = 6;

    private ActionIndicator? _actionIndicator;
    private Button? _button;
    private PlotPointHighlightLayerResolver? _highlight;
    private float _lastInReach;

    /// <summary>What must be done, but can't be for a while, may be passed after all: nobody gets stuck.</summary>
    public override bool canSkip => base.canSkip || IsProcessing && GameTime.Now - _lastInReach > PatienceSeconds;

    /// <summary>Whether the target can be looked for. Asked once a frame.</summary>
    protected virtual bool IsReady => MainScreen is not null;

    /// <summary>For targets that need a frame to settle.</summary>
    protected virtual bool WaitsOneMoreFrame => false;

    /// <summary>Whether a quick player has done it before being told to.</summary>
    protected virtual bool IsDone => false;

    protected abstract Button? FindButton();

    /// <summary>Why the player couldn't tap it, if there is a reason that waiting won't mend.</summary>
    protected virtual string? Check(Button? button) => null;

    protected virtual SceneObject HighlightFor(Button button) => button.Object;

    /// <summary>Null for no pointer.</summary>
    protected virtual Node? PointerPlaceFor(Button button) => button.Node;

    protected static string? UnlessShown(Button? button, string message) => button is { Object.ActiveInTree: true } ? null : message;

    protected static string? UnlessClickable(Button? button, string message) => button?.Clickable() == true ? null : message;

    protected override IEnumerator Steps()
    {
        _lastInReach = GameTime.Now;
        yield return WhileProcessingUntil(() => IsReady);
        if (WaitsOneMoreFrame) yield return null;
        if (!IsProcessing) yield break;
        if (IsDone) Complete(dispatch: true);
        else yield return Point();
    }

    protected virtual IEnumerator Point()
    {
        Button? button = FindButton();
        if (Check(button) is var problem && (problem is not null || button is null))
        {
            Fail(problem ?? $"{GetType().Name} has nothing to point at");
            yield break;
        }
        // The highlight of the action before lasts until the frame ends, and would take this one's canvas with it.
        if (HighlightFor(button).Get<PlotPointHighlightLayerResolver>() is not null) yield return null;
        if (!IsProcessing || _button is not null) yield break;
        Attach(button);
        while (_button == button)
        {
            Watch(button);
            yield return null;
        }
    }

    protected virtual void OnAction() => Complete(dispatch: true);

    protected override void Cleanup()
    {
        if (_actionIndicator.Exists()) _actionIndicator.Object.SetActive(false);
        _button?.Clicked.Remove(OnTap);
        _highlight?.Destroy();
        (_actionIndicator, _button, _highlight) = (null, null, null);
    }

    private void Attach(Button button)
    {
        _button = button;
        _highlight = HighlightFor(button).Add<PlotPointHighlightLayerResolver>();
        button.Clicked.Add(OnTap);
        if (PointerPlaceFor(button) is not { } place) return;
        _actionIndicator = GameController?.GetOrCreateActionIndicator();
        _actionIndicator?.Setup(place, data.pointerOffset, ActionIndicatorState.NormalTap, data.pointerFlip, data.HidePointer);
    }

    /// <summary>Nothing points at what can't be pressed just now.</summary>
    private void Watch(Button button)
    {
        bool isInReach = button.Exists() && button.Clickable();
        if (isInReach) _lastInReach = GameTime.Now;
        if (_actionIndicator.Exists()) _actionIndicator.Object.SetActive(isInReach);
    }

    private void OnTap()
    {
        // What the button did first may have ended the sequence.
        if (IsProcessing) OnAction();
    }
}
