using Core;
using Core.Utils;
using Veltrane;

namespace Server;

/// <summary>Decides when the player's progress goes to the server: every half a minute, and at once when much could get lost.</summary>
public class UserSaver(DependencyContainer dependencyContainer)
{
    private const long UserSaveDebounceInMilliseconds = 2000;
    private const long UserSaveForceAfterInMilliseconds = 30000;

    private long _lastSaveAtMS;
    private bool _saveInProgress;

    /// <summary>Completes when the progress has been sent, or at once when it isn't the time for that. True when the server has it.</summary>
    /// <param name="immediately">Don't wait until half a minute has passed since the last upload.</param>
    /// <param name="critical">Don't wait for anything: this may be the last chance.</param>
    public async Task<bool> RequestSave(bool immediately, bool critical)
    {
        Trace("US:RESA");
        if (Refusal(immediately, critical) is { } reason)
        {
            Trace(reason);
            return false;
        }
        _saveInProgress = true;
        try
        {
            bool isSaved = await UserService.Instance.SaveUserToServer();
            Trace("US:RESA:COMP");
            return isSaved;
        }
        catch (Exception exception)
        {
            Trace("US:RESA:SA:EXC");
            Debug.LogException(exception);
            return false;
        }
        finally
        {
            // A failed upload counts too: a server in trouble isn't asked every frame.
            _lastSaveAtMS = TimerUtil.NowMs;
            _saveInProgress = false;
        }
    }

    /// <summary>Saves when something happens that the player wouldn't want to do twice. Called at every load of a stage.</summary>
    public void InitializeSyncEventListeners()
    {
        var actions = dependencyContainer.Resolve<ActionLayer>();
        actions.OnAutomateGeneratorAction -= OnGeneratorAutomated;
        actions.OnAutomateGeneratorAction += OnGeneratorAutomated;
        actions.OnGoalComplete -= OnGoalClaimed;
        actions.OnGoalComplete += OnGoalClaimed;

        var events = dependencyContainer.Resolve<IActionManager>();
        events.UnsubscribeEventListener<AscensionRewardsGrantedEvent>(OnAscensionRewardsGranted);
        events.SubscribeEventListener<AscensionRewardsGrantedEvent>(OnAscensionRewardsGranted);
    }

    private static void Trace(string step) => SmartLogger.Log(step, SmartLoggerTags.LOAD_SPIKE);

    private string? Refusal(bool immediately, bool critical)
    {
        if (!critical)
        {
            // Negative when the device's clock was set back, which is no reason to wait until it has caught up.
            long elapsed = TimerUtil.NowMs - _lastSaveAtMS;
            if (elapsed is >= 0 and < UserSaveDebounceInMilliseconds) return "US:RESA:IC:TOOSOON";
            if (!immediately && elapsed is >= 0 and < UserSaveForceAfterInMilliseconds) return "US:RESA:IC:NOIMM";
            if (_saveInProgress) return "US:RESA:IC:SINP";
        }
        if (!PexilLoader.Instance.IsLoaded) return "US:RESA:GNL";
        if (!UserService.Instance.SessionEstablished) return "US:RESA:NOSES";
        if (dependencyContainer.TryResolveNullable<ScreenManager>() is { IsShowingError: true })
        {
            Debug.LogWarning("UserService is currently showing an error, UserSaveAsync() will not proceed.");
            return "US:RESA:ERRSHO";
        }
        return PlayerSaveState.Instance.Initialized ? null : "US:RESA:PLSANOINI";
    }

    private void OnGeneratorAutomated(AutomateGeneratorAction action) => RequestSave(false, false).DoNotAwait();

    private void OnGoalClaimed(ClaimGoalAction action) => RequestSave(false, false).DoNotAwait();

    private void OnAscensionRewardsGranted(AscensionRewardsGrantedEvent granted) => RequestSave(true, false).DoNotAwait();
}
