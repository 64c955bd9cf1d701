/*
 * Holds back the confirm button until the box is ticked. Confirming sets a flag in the shared
 * save, reports the request and asks for the success modal before closing; the account itself is
 * not deleted here.
 */
using Core.Analytics;
using Veltrane;

namespace UI.Modals;

/// <summary>Marks the account for deletion, once the player has ticked a box. The mark travels with the save.</summary>
public class AccountDeleteConfirmModal : Modal
{
    [Authored] private Button _confirmButton = null!;
    [Authored] private Button _cancelButton = null!;
    [Authored] private Button _checkboxButton = null!;
    [Authored] private SceneObject _check = null!;

    private bool _confirmed;

    public override void Initialize()
    {
        base.Initialize();
        _confirmButton.Clicked.Add(OnConfirmButton);
        _cancelButton.Clicked.Add(Close);
        _checkboxButton.Clicked.Add(OnCheckboxButton);
        _confirmButton.Interactable = false;
    }

    public void OnCheckboxButton()
    {
        // The visible check is what gets flipped, and the field and the button follow it. It has
        // to start hidden, or the first press would untick it.
        _confirmButton.Interactable = _confirmed = !_check.Active;
        _check.SetActive(_confirmed);
    }

    public void OnConfirmButton()
    {
        if (!_confirmed || IsClosed) return;
        PlayerSaveState.Instance.Root.SharedSave.AccountPendingDeletion = true;
        AnalyticsMediator.Report(platform => platform.OnAccountDeletionRequest());
        _screenManager.ShowModal<AccountDeleteSuccessModal>(forceToTopOfQueue: true);
        Close();
    }
}
