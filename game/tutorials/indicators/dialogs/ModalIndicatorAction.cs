using System.Collections;
using UI.Modals;

namespace Veltrane;

/// <summary>Points at a button of the dialog that is open or about to open, and hides its close button meanwhile.</summary>
public abstract class ModalIndicatorAction<TData> : ActionIndicatorAction<TData> where TData : ActionIndicatorActionData
{
    private Modal? _modal;

    /// <summary>Whether it is done at once when no dialog is open.</summary>
    protected abstract bool IsOptional { get; }

    protected override bool IsReady => _screenManager.ActiveModal?.PositiveButton is { Object.Active: true };

    protected override IEnumerator Steps()
    {
        GameController?.DisableInteraction();
        if (IsOptional && _screenManager.ActiveModal is null) Complete(dispatch: true);
        else yield return base.Steps();
    }

    protected override IEnumerator Point()
    {
        if (_screenManager.ActiveModal is { CanBeDismissed: true } modal) (_modal = modal).HideCloseButton();
        GameController?.EnableInteraction();
        return base.Point();
    }

    protected override void Cleanup()
    {
        base.Cleanup();
        if (_modal.Exists()) _modal.ShowCloseButton();
        _modal = null;
    }
}
