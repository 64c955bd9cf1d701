using Features.GamePass;
using Platform.GameServer;
using Server;

namespace Tests.SeasonPass;

/// <summary>The whole game on a day with a pass, and short words for what the tests do with it.</summary>
internal sealed class PassPlay : IDisposable
{
    /// <summary>The pass "lanterns_2" runs from the Friday before, at 18:00, for thirteen days.</summary>
    public static readonly DateTimeOffset Monday = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero);

    public PassPlay(int day = 7, DateTimeOffset? at = null, string language = "EN", bool introduced = true, Action? prepare = null)
    {
        Game = new WholeGame(day, language: language, at: at ?? Monday, prepare: prepare);
        Host.Run(0.8);
        if (introduced) SkipIntroductions();
    }

    public WholeGame Game { get; }

    public GameHost Host => Game.Host;

    public GamePassFacade Facade => GamePassFacade.Instance!;

    public GamePass Pass => (GamePass)Facade.GamePassRunner.CurrentGamePass!;

    public GamePassState State => (GamePassState)Pass.GetState();

    public int Points => Pass.Tracks[0].ProgressHandler.GainedPoints;

    public ServerFaults Faults => GameNetwork.Current.GameServer.Faults;

    public void SkipIntroductions()
    {
        (GamePassFacade.Instance?.GamePassRunner.CurrentGamePass as GamePass)?.SetHasSeenIntro();
        (GamePassFacade.Instance?.GamePassRunner.CurrentGamePass as GamePass)?.SetHasSeenMapIntro();
        Host.Step();
    }

    /// <summary>What the slot offers; null while it rests.</summary>
    public ITask? Offered(string slotId) => Pass.TaskScheduler.TasksSlots[slotId] is { SlotStatus: SlotStatus.Active } slot ? slot.ActiveTask : null;

    public double Progress(string slotId) => ((TaskState)Offered(slotId)!.GetState()).Progression;

    public void Claim(ITask task)
    {
        Facade.GamePassRunner.ClaimTask(task.GetState());
        Host.Run(0.2);
    }

    /// <summary>By claiming the task that repeats.</summary>
    public void Earn(int points)
    {
        for (int target = Points + points; Points < target;) Facade.GamePassRunner.ClaimTask(Offered("DefaultA")!.GetState());
        Host.Run(0.2);
    }

    public void ClaimTier(int tier)
    {
        Facade.GamePassRunner.ClaimReward(State.Tracks[0].Rewards[tier - 1]);
        Host.Run(0.2);
    }

    public void SpendLanterns(int amount)
    {
        Game.Give("mg01_currency_soft", amount);
        Game.Stats.RemoveCurrencyAmount("mg01_currency_soft", amount, "test");
        Host.Step();
    }

    /// <summary>Lets so much time pass at once, and what falls due happen.</summary>
    public void Wait(TimeSpan time)
    {
        Game.Away(time);
        Host.Run(0.5);
    }

    /// <summary>Lets the calls of this path fail until the faults are cleared.</summary>
    public void Break(string path) => Faults.Add(new ServerFault { Endpoint = path, Status = System.Net.HttpStatusCode.NotFound, Times = int.MaxValue });

    public void Restart(TimeSpan away = default, bool killed = false, Action? prepare = null)
    {
        Game.Restart(away, killed, prepare);
        Host.Run(0.8);
    }

    public void Dispose() => Game.Dispose();
}
