namespace Platform.Social;

/// <summary>Is signed in once an invented profile has been chosen, and keeps each profile's achievements.</summary>
/// <param name="surroundings">Where it asks, and where it remembers.</param>
/// <param name="mayAsk">False while the game starts: nobody is to meet a sheet before the town.</param>
public sealed class LocalPlayGames(Surroundings surroundings, Func<bool> mayAsk) : IPlayGames
{
    private const string FileName = "play_games.json", PlayerKey = "player";

    private readonly InventedPeople _people = new(surroundings);
    private readonly KeptState _state = new(surroundings, FileName);

    public Conduct Conduct { get; } = new(surroundings);

    public bool IsAuthenticated => PlayerId.Length > 0;

    public string PlayerId => _state[PlayerKey] ?? "";

    public IReadOnlyList<string> Achievements => _state[AchievementsKey]?.Split(',') ?? [];

    private string AchievementsKey => "achievements of " + PlayerId;

    public string? DisplayNameOf(string? playerId) => _people.FindProfile(playerId)?.Name;

    public Task SyncLifecycleAsync() => Task.CompletedTask;

    public async Task<SignInStatus> SignInAsync()
    {
        if (!mayAsk() || await _people.Choose("signin_sheet_play_games") is not { } chosen) return SignInStatus.Canceled;
        _state[PlayerKey] = chosen.UserId;
        return SignInStatus.Success;
    }

    public void SignOut() => _state[PlayerKey] = null;

    public async Task<string> RequestServerSideAccessAsync(bool forceRefresh)
    {
        string code = PlayerId;
        return await Answers().ConfigureAwait(false) ? code : "";
    }

    public Task<bool> UnlockAchievementAsync(string id)
    {
        // As on a phone it is noted at once, also offline.
        if (IsAuthenticated) _state[AchievementsKey] = string.Join(',', Achievements.Union([id]));
        return Task.FromResult(IsAuthenticated && Conduct.Failure is null);
    }

    /// <summary>Changes who is signed in before the service begins.</summary>
    internal static void BeginAs(string playerId, Surroundings surroundings) => _ = new KeptState(surroundings, FileName) { [PlayerKey] = playerId };

    private async Task<bool> Answers()
    {
        Task answer = Conduct.Answer();
        await answer.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return answer.IsCompletedSuccessfully;
    }
}
