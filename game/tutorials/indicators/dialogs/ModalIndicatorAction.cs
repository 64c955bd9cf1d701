using System.Collections;
using UI.Modals;

namespace Veltrane;

/// <summary>Points at a button of the dialog that is open or about to open, and hides its close button meanwhile.</summary>
public abstract class ModalIndicatorAction<TData> : ActionIndicatorAction<TData> where TData : ActionIndicatorActionData
{
    private Modal? _modal;

    /// <summary>Whether it is done as soon as no dialog is open.</summary>
    protected abstract bool IsOptional { get; }

    protected override bool IsReady => _screenManager.ActiveModal is { } modal ? modal.PositiveButton is { Object.Active: true } : IsOptional;

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        return base.Steps();
    }

    protected override IEnumerator Point()
    {
        if (_screenManager.ActiveModal is not { } modal)
        {
            Complete(dispatch: true);
            yield break;
        }
        if (modal.CanBeDismissed) (_modal = modal).HideCloseButton();
        GameController?.EnableInteraction();
        yield return base.Point();
    }

    protected override void Cleanup()
    {
        base.Cleanup();
        if (_modal.Exists()) _modal.ShowCloseButton();
        _modal = null;
    }
}
