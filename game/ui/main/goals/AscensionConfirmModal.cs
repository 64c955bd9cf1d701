using Core;
using Server;
using UI.NativeDialogs;
using Veltrane;

namespace UI.Modals;

/// <summary>Asks before the day ends for good.</summary>
public class AscensionConfirmModal : Modal
{
    [Authored]
    private Button confirmButton = null!;

    [Authored]
    private Button cancelButton = null!;

    /// <summary>The day that begins.</summary>
    [Authored]
    private Label dayDisplay = null!;

    public override Button? PositiveButton => confirmButton;

    public override void Initialize()
    {
        base.Initialize();
        dayDisplay.Text = $"{DependencyContainer.Resolve<EntityStats>().CurrentStageIndex + 2}";
        confirmButton.Clicked.Add(OnConfirm);
        cancelButton.Clicked.Add(Close);
    }

    private void OnConfirm()
    {
        if (UserService.Instance.SessionEstablished)
        {
            // The day takes its goals with it: what they pay is shown first.
            DependencyContainer.Resolve<IStage>().ClaimReadyGoals();
            _screenManager.AfterModals(PexilLoader.Instance.StartAscend);
            Close();
            return;
        }
        ConnectionRequiredNativeDialog.ToPlay().Show();
    }
}
