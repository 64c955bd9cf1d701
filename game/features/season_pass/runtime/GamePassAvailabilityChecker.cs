using Core;

namespace Features.GamePass;

/// <summary>While the player has no pass to play, asks the server every few seconds whether there is one.</summary>
public class GamePassAvailabilityChecker
{
    private double _delayInSeconds = 10;
    private Action? _onGamePassAvailable;
    private CancellationTokenSource? _cancelationToken;

    /// <param name="onGamePassAvailable">Runs when template and save of such a pass have been loaded.</param>
    public void StartRegularCheck(Action onGamePassAvailable)
    {
        _delayInSeconds = Math.Max(1, PexilRemoteConfig.Instance.GamePassAvailabilityCheckDelayInSeconds);
        _onGamePassAvailable = onGamePassAvailable;
        _cancelationToken = new CancellationTokenSource();
        StartLoop(_cancelationToken.Token).DoNotAwait();
    }

    public void StopRegularCheck() => _cancelationToken?.Cancel();

    /// <summary>One that hasn't begun is left over from a clock that was ahead.</summary>
    private static bool LacksPass => Running.Runner.CurrentGamePass is not { } pass || pass.Status == GamePassStatus.NotScheduled
        || (pass.Status == GamePassStatus.NotStarted && pass.StartDate > Clock.UtcNow);

    /// <summary>A pass that has ended is only replaced once the player has collected what it pays.</summary>
    public bool GetCheckConditionsMet() =>
        (LacksPass || Running.Runner.CurrentGamePass is { Status: GamePassStatus.EndedClaimed }) && PexilLoader.Instance.IsLoaded && !Running.IsInEvent;

    /// <summary>Loads the server's template and the player's save for it, and says whether that is a pass to play.</summary>
    public async Task<bool> GetGamePassAvailable()
    {
        GamePassFacade facade = Running.Facade;
        if (!await facade.DataManager.LoadDataAsync() || !facade.DataManager.GetData().GetData<GamePassCompleteDataModel>().Scheduled) return false;
        bool hasSave = await facade.UserDataManager.LoadUserDataAsync();
        if (facade.UserDataManager.LoadFailed) return false;
        // A pass that was begun is taken up again: the server couldn't be reached at the start, or the clock was behind and brought back an earlier one.
        bool isAnother = Running.Runner.CurrentGamePass?.Id != facade.DataManager.GetData().GetId();
        return !hasSave || (isAnother && facade.UserDataManager.GetData()?.GamePassState?.Status != GamePassStatus.EndedClaimed);
    }

    private async Task StartLoop(CancellationToken cancellation)
    {
        while (true)
        {
            await Task.WhenAny(Clock.Delay(TimeSpan.FromSeconds(_delayInSeconds), cancellation));
            if (cancellation.IsCancellationRequested) return;
            if (GetCheckConditionsMet() && await GetGamePassAvailable() && !cancellation.IsCancellationRequested)
                MainThreadDispatcher.RunInMainThread(_onGamePassAvailable!);
        }
    }
}
