using Core;
using Core.Analytics;
using Features.GamePass;
using Veltrane;

namespace Tests.RandomPlay;

/// <summary>
/// Writes down every change of a currency, and everything that pays only once. The save carries the number of its lines,
/// so that after a kill it can be cut back to the history that has survived.
/// </summary>
internal sealed class Ledger
{
    private const string PassSource = "source_gamePass";

    private readonly List<Line> _lines = [];
    private readonly DateTimeOffset _opened = Clock.UtcNow;

    public int Length => _lines.Count;

    /// <summary>For each start anew.</summary>
    public void Listen()
    {
        var clerk = new SceneObject("Ledger");
        clerk.KeepBetweenScenes();
        clerk.Add<Clerk>().Ledger = this;
    }

    public void CutBackTo(int length) => _lines.RemoveRange(length, Length - length);

    public double ChangeSince(int length, string currencyId) => _lines.Skip(length).Where(line => line.CurrencyId == currencyId).Sum(line => line.Amount);

    /// <summary>When the currency last changed before that line. The town isn't paid while the player is in an event.</summary>
    public DateTimeOffset LastChangeBefore(int length, string currencyId) => _lines.Take(length).LastOrDefault(line => line.CurrencyId == currencyId)?.Time ?? _opened;

    public string Since(int length) => string.Join(", ", _lines.Skip(length).TakeLast(20).Select(line => $"{line.Amount:G3} {line.CurrencyId} for {line.Source}"));

    public void AssertNothingWasPaidTwice()
    {
        Assert.Distinct(_lines.Where(line => line.CurrencyId is null).Select(line => line.Source));
        if (GamePassFacade.Instance?.GetCurrentState() is not GamePassState { Status: GamePassStatus.Started } pass) return;
        int claimed = pass.Tracks.Sum(track => track.Rewards.Count(reward => reward.Status == TrackRewardStatus.Claimed));
        Assert.InRange(_lines.Count(line => line.Source == PassSource + pass.StartDate), 0, claimed);
    }

    private void Write(Line line)
    {
        _lines.Add(line);
        // The game keeps this number, and has no use for it.
        AnalyticsSaveData.Instance!.offerwallsWatched = Length;
    }

    private void OnCurrencyChanged(CurrencyChangedEvent change) => Write(new Line(
        change.source == PassSource ? PassSource + (GamePassFacade.Instance?.GetCurrentState() as GamePassState)?.StartDate : change.source,
        change.currency.currencyData.id, change.newValue - change.oldValue));

    private void OnGoalClaimed(ClaimGoalAction claim) => Write(new Line($"{claim.goal.goalData.id} {EventRun(claim.stage)}"));

    private void OnEventClaimed(ClaimEventRewardsAction claim) => Write(new Line("the prizes of the event in week " + Week));

    private void OnEveningPaid(AscensionRewardsGrantedEvent paid) => Write(new Line("the evening of " + PexilLoader.Instance.CurrentStageId));

    private static string EventRun(IStage stage) => stage.stageData.id.StartsWith("mg01", StringComparison.Ordinal) ? "" : Week;

    private static string Week => $"{PexilLoader.Instance.DependencyContainer!.Resolve<IEventCalendar>().CurrentEventCalendarItem?.EndTimestamp}";

    /// <param name="CurrencyId">None where the line names something that pays only once.</param>
    private sealed record Line(string Source, string? CurrencyId = null, double Amount = 0)
    {
        public DateTimeOffset Time { get; } = Clock.UtcNow;
    }

    /// <summary>Subscribes in every frame: each load brings new services, and the bus forgets its listeners with the content.</summary>
    private sealed class Clerk : Component
    {
        private Action? _unsubscribe;

        public Ledger Ledger { get; set; } = null!;

        protected override void OnFrame()
        {
            _unsubscribe?.Invoke();
            _unsubscribe = null;
            if (PexilLoader.Instance.DependencyContainer?.TryResolveNullable<IActionManager>() is not { } bus) return;
            _unsubscribe += bus.SubscribeEventListener<CurrencyChangedEvent>(Ledger.OnCurrencyChanged);
            _unsubscribe += bus.SubscribeEventListener<ClaimGoalAction>(Ledger.OnGoalClaimed);
            _unsubscribe += bus.SubscribeEventListener<ClaimEventRewardsAction>(Ledger.OnEventClaimed);
            _unsubscribe += bus.SubscribeEventListener<AscensionRewardsGrantedEvent>(Ledger.OnEveningPaid);
        }
    }
}
