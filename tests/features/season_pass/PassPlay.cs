using Core;
using Features.GamePass;
using Platform.GameServer;
using Server;
using UI.Modals;
using UI.Screens;

namespace Tests.Features.SeasonPass;

/// <summary>The whole game on a day with a pass, and short words for what the tests do with it.</summary>
internal sealed class PassPlay : IDisposable
{
    /// <summary>The pass "lanterns_2" runs from the Friday before, at 18:00, for thirteen days.</summary>
    public static readonly DateTimeOffset Monday = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero);

    public PassPlay(int day = 7, DateTimeOffset? at = null, bool introduced = true, Action? prepare = null)
    {
        Game = new WholeGame(day, at: at ?? Monday, prepare: prepare);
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

    public GamePassScreen Screen => (GamePassScreen)Game.Screens.GetScreen(GameScreen.Type.GamePassScreen);

    /// <summary>The pass's own, without the tutorials of the day, which has been loaded already.</summary>
    public void AllowIntroductions() => Start.Options = new StartOptions();

    public void AwaitDialog<T>(string picture) where T : Modal
    {
        Assert.True(Host.RunUntil(() => Game.Screens.ActiveModal is T, TimeSpan.FromSeconds(5)), $"{Game.Screens.ActiveModal} is no {typeof(T).Name}");
        Host.Run(0.6);
        Game.Look(Game.Dialog<T>(), picture);
    }

    /// <summary>Those of other features, such as the welcome back.</summary>
    public void CloseDialogs()
    {
        while (Game.Screens.ActiveModal is { } dialog && dialog.GetType().Namespace != typeof(GamePass).Namespace)
        {
            dialog.Close();
            Host.Run(0.2);
        }
    }

    /// <summary>For one of many buttons with the same name.</summary>
    public void Tap(Button button)
    {
        button.Object.Name = "Chosen";
        Game.Tap("Chosen");
        button.Object.Name = "Tapped";
    }

    public void EnterEvent() => Game.EnterEvent();

    public void LeaveEvent()
    {
        Game.GoHome();
        CloseDialogs();
    }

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
        for (int target = Points + points; Points < target;)
        {
            int before = Points;
            Facade.GamePassRunner.ClaimTask(Offered("DefaultA")!.GetState());
            Assert.True(Points > before, "The task that repeats pays no more ribbons");
        }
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
        CloseDialogs();
    }

    /// <summary>Lets the calls of this path fail until the faults are cleared.</summary>
    public void Break(string path) => Faults.Add(new ServerFault { Endpoint = path, Status = System.Net.HttpStatusCode.NotFound, Times = int.MaxValue });

    public void Restart(TimeSpan away = default, bool killed = false, Action? prepare = null)
    {
        Game.Restart(away, killed, prepare);
        Host.Run(0.8);
        CloseDialogs();
    }

    public void Dispose() => Game.Dispose();
}
