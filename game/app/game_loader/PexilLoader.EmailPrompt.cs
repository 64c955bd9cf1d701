using Core.Analytics;
using Server;
using UI.Modals;
using static Core.Utils.Constants.EmailCollectionStatusConstants;

namespace Core;

// Offering the mailing list to players who have come to stay.
public partial class PexilLoader
{
    private void ShouldReshowEmailCollectionModal(int currentStageIndex, bool justEnteredMinimumStage)
    {
        PlayerDataObject? player = UserService.Instance.CurrentSession?.PlayerData;
        string? refusal = player?.emailStatus is EMAIL_STATUS_CONFIRMED or EMAIL_STATUS_REWARDED or EMAIL_STATUS_PENDING
            ? $"Player has already provided email, and status is {player.emailStatus}. Cannot show email collection modal"
            : (justEnteredMinimumStage ? null : RefusalByStage(currentStageIndex)) ?? RefusalBySessions();
        if (refusal is not null) Debug.LogWarning(refusal);
        else if (player?.EmailCollectionModalSessionData is { ServerReportsTimeoutCleared: true }) ShowEmailCollectionModal(justEnteredMinimumStage);
    }

    private static string? RefusalByStage(int currentStageIndex)
    {
        try
        {
            int least = PexilRemoteConfig.Instance.EmailColModalMinLevelReq;
            return currentStageIndex >= least - 1 ? null
                : $"currently on stage {currentStageIndex + 1}, minimum level requirement of {least} not met. Cannot show email collection modal";
        }
        catch (Exception failure)
        {
            return "Failed to get email collection modal prompt due to an exception when hitting RC: " + failure.Message;
        }
    }

    private static string? RefusalBySessions()
    {
        try
        {
            int sessions = AnalyticsSaveData.Instance!.accountSessionId;
            int least = PexilRemoteConfig.Instance.EmailColModalMinSessionsReq;
            return sessions >= least ? null
                : $"Active session count {sessions} is less than minimum required {least}. Cannot show email collection modal";
        }
        catch (Exception failure)
        {
            return "Failed to get email collection modal prompt due to an exception when getting session count from analytics data: " + failure.Message;
        }
    }

    private void ShowEmailCollectionModal(bool saveImmediately)
    {
        Container.Resolve<ScreenManager>().ShowModal<EmailCollectionPopUpModal>(forceToTopOfQueue: false);
        if (saveImmediately) UserService.Instance.SaveUserToServer().DoNotAwait();
    }
}
