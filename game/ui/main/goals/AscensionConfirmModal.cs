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

    /// <summary>For a purse with which the player could still win something today.</summary>
    [Authored]
    private SceneObject spendFirst = null!;

    public override Button? PositiveButton => confirmButton;

    public override void Initialize()
    {
        base.Initialize();
        var stats = DependencyContainer.Resolve<EntityStats>();
        dayDisplay.Text = $"{stats.CurrentStageIndex + 2}";
        spendFirst.SetActive(stats.StageGenerators.Exists(CanReachTarget));
        confirmButton.Clicked.Add(OnConfirm);
        cancelButton.Clicked.Add(Close);
    }

    private static bool CanReachTarget(IGenerator business)
    {
        GeneratorUnitTargetProgression bar = business.generatorSavedData.GetGeneratorUnitTargetProgression(business.generatorUnitTargetSequence);
        return bar.nextGeneratorUnitTarget > bar.generatorUnit && business.CanIncrementGeneratorUnit(bar.nextGeneratorUnitTarget - bar.generatorUnit);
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
