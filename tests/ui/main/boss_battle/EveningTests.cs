using System.Numerics;
using System.Reflection;
using Core;
using Core.Loading;
using Core.Utils;
using UI;
using UI.Modals;
using Veltrane;
using Vuxo.Audio;
using static BossBattleController;

namespace Tests.Ui.Main.BossBattle;

public sealed class EveningTests : IDisposable
{
    private const string Hazel = "mg01_hazel_card", Pearls = "shrd_currency_hard";
    private static readonly Vector2 Crate = new(270, 660);

    private WholeGame _game = null!;

    private GameHost Host => _game.Host;

    private static BossBattleController Battle => instance!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Taps_alone_lead_from_a_new_game_into_the_second_day_with_the_person_whom_it_needs()
    {
        _game = new WholeGame();
        GameTime.TargetFrameRate = 10;
        var player = new Player(Host);
        Assert.True(player.PlayUntil(() => SceneObject.FindAny<GoalDisplay>() is null && _game.Screens.IsClearMainScreen(), TimeSpan.FromHours(1)));
        Assert.NotEqual(0, player.Presses("ButtonComplete"));
        GameTime.TargetFrameRate = 30;
        double pearls = _game.Amount(Pearls);

        _game.Tap("GiverButton");
        Host.Tap("ConfirmButton");
        Host.Film("evening_falls", 1.8);
        _game.Look(Battle, "evening_tip");
        _game.Tap("BattleTip/Background/Button");
        _game.Look(Battle, "evening_count_down");
        Assert.Equal("3", _game.Text("CountDown"));
        AwaitState(BattleState.Battle);
        Knock(9);
        _game.Look(Battle, "evening_contest");
        Assert.True(_game.Sees("Reminder"));
        Knock(1);
        Assert.False(_game.Sees("Reminder"));
        Knock(40);
        _game.Look(Battle, "evening_contest_late");
        while (Battle.State == BattleState.Battle) Knock(1);
        Host.Run(0.4);
        _game.Look(Battle, "evening_won");
        Assert.Equal(("YOU WIN!", "x3"), (_game.Text("TimesUp"), _game.Text("Stars")));
        Assert.DoesNotContain(SceneObject.FindAll<PooledAudioSource>(), source => source.Clip?.Name == "contest_tune");

        AwaitState(BattleState.Rewards);
        Host.Run(1.2);
        _game.Look(Battle, "evening_prize");
        _game.Tap("ButtonRewards");
        _game.RevealCrate();
        Host.Run(1);
        _game.Look(Battle, "evening_crate");
        _game.Tap("ButtonComplete");
        Host.Run(1.5);
        _game.Look(Assert.Single(SceneObject.FindAll<NewCharacterModal>()), "evening_newcomer");
        _game.PlayEvening(until: () => Battle.State == BattleState.PartyOver);
        _game.Look(Battle, "evening_good_night");
        Assert.Contains("day 1", _game.Text("Farewell"));
        _game.Tap("ButtonNext");
        Host.Run(1);
        _game.Look(Battle, "evening_morning");
        Assert.Equal("2", _game.Text("Day/Number"));

        _game.PlayEvening();
        Host.Picture("second_day");
        Assert.Equal((1, pearls + 5), (_game.Stats.CurrentStageIndex, _game.Amount(Pearls)));
        Assert.True(_game.Stats.GetCurrency(Hazel)!.obtained);
        Assert.True(Sounds.IsPlayingMusic);

        GameTime.TargetFrameRate = 10;
        Assert.True(player.PlayUntil(() => _game.Stats.StageGenerators[0].generatorSavedData.isAutomated, TimeSpan.FromMinutes(10)));
    }

    [Fact]
    public void Calling_it_a_day_pays_every_goal_that_is_done_and_the_crate_those_that_the_contest_finishes()
    {
        _game = new WholeGame(day: 3);
        IStage stage = _game.Stats.CurrentStage!;
        int claims = 0;
        _game.Get<IActionManager>().SubscribeEventListener<ClaimGoalAction>(_ => claims++);
        while (!stage.CanAscend())
        {
            IGoal next = stage.activeGoals.OfType<IGoal>().MinBy(goal => goal.goalSequenceSavedData.GoalIndex)!;
            next.goalSequenceSavedData.Progress(double.MaxValue);
            stage.ClaimGoal(next);
        }
        _game.CloseDialogs();
        IGoal[] left = [.. stage.activeGoals.OfType<IGoal>()];
        Assert.Equal(2, left.Length);
        left[0].goalSequenceSavedData.Progress(double.MaxValue);
        int before = claims;

        _game.Tap("GiverButton", "ConfirmButton");
        Host.Run(0.5);
        _game.Look(_game.Dialog<GoalCompleteModal>(), "evening_goal_paid");
        Assert.True(claims > before);
        Assert.Null(instance);
        for (int taps = 0; instance is null; taps++)
        {
            Assert.True(taps < 100, "The contest doesn't begin");
            if (_game.Screens.ActiveModal is CoolerModal) _game.OpenCrate();
            else _game.Press(_game.Screens.ActiveModal!.PositiveButton!);
        }

        before = claims;
        left[1].goalSequenceSavedData.Progress(double.MaxValue);
        _game.PlayEvening(until: () => Battle.State == BattleState.Rewards);
        _game.Tap("ButtonRewards");
        Assert.True(claims > before);
        _game.RevealCrate();
        _game.Look(Battle, "evening_crate_with_goals");
        _game.PlayEvening();
        Assert.Equal(3, _game.Stats.CurrentStageIndex);
    }

    [Fact]
    public void Who_ends_the_day_hears_of_coins_that_can_still_win_something()
    {
        _game = new WholeGame(day: 3);
        IGenerator bakery = _game.Stats.StageGenerators[0];
        _game.Give("mg01_currency_game", 1e3);
        bakery.Buy();
        Assert.True(IsToldToSpend());
        _game.Stats.GameCurrency!.Set(1, "test");
        Assert.False(IsToldToSpend());
        _game.Give("mg01_currency_game", 1e99);
        bakery.IncrementGeneratorUnit(bakery.generatorUnitTargetSequence.generatorUnitTargets[^1].generatorUnitTargetData.generatorUnitAmount);
        _game.Host.Run(1);
        _game.CloseDialogs();
        Assert.False(IsToldToSpend());

        bool IsToldToSpend()
        {
            var question = _game.Show<AscensionConfirmModal>();
            bool isTold = _game.Sees("SpendFirst");
            question.Close();
            return isTold;
        }
    }

    [Fact]
    public void From_the_fifth_evening_the_crate_can_be_shown_at_once()
    {
        _game = new WholeGame(day: 5);
        EndTheDay();
        _game.PlayEvening(until: () => Battle.State == BattleState.Rewards);
        _game.Tap("ButtonRewards");
        Host.Run(1);
        Host.Tap(Crate);
        Assert.True(Host.RunUntil(() => _game.Sees("RevealAll")));
        Host.Run(1);
        _game.Look(Battle, "evening_crate_opened");
        _game.Tap("RevealAll");
        Assert.True(Host.RunUntil(() => _game.Sees("ButtonComplete")));
        _game.PlayEvening();
        Assert.Equal(5, _game.Stats.CurrentStageIndex);
    }

    [Theory]
    [InlineData(new double[] { 100, 250, 500 }, 0, 1, "Time's up!")]
    [InlineData(new double[] { 10, 20, 500 }, 20, 2, "Time's up!")]
    [InlineData(new double[] { 10, 20, 30 }, 30, 3, "YOU WIN!")]
    [InlineData(new double[] { 0 }, 0, 1, "YOU WIN!")]
    [InlineData(new double[0], 0, 0, "YOU WIN!")]
    public void The_first_level_comes_by_itself_the_others_by_taps_and_the_last_one_reached_is_paid(double[] levels, int taps, int reached, string verdict)
    {
        _game = new WholeGame();
        SetLevels(levels);
        double pearls = _game.Amount(Pearls);
        EndTheDay();
        _game.PlayEvening(until: () => _game.Sees("TapArea"));
        Knock(taps);
        Assert.True(Host.RunUntil(() => _game.Sees("TimesUp")));
        Assert.Equal(verdict, _game.Text("TimesUp"));
        Assert.InRange(SceneObject.Find("Board/Bar")!.Get<Slider>()!.Value, 0, 1);
        AwaitState(BattleState.Rewards);
        Assert.Equal($"x{reached}", _game.Text("Medal"));
        _game.PlayEvening(until: () => Battle.State == BattleState.PartyOver);
        Assert.Equal(pearls + (reached == 0 ? 0 : 2 + reached), _game.Amount(Pearls));
    }

    [Theory]
    [InlineData("TapArea", false)]
    [InlineData("ButtonRewards", false)]
    [InlineData("SkipButton", true)]
    [InlineData("ButtonNext", true)]
    [InlineData("Morning", true)]
    public void Ending_the_game_at_any_point_neither_loses_nor_repeats_the_reward(string seen, bool isPaid)
    {
        foreach (bool killed in (bool[])[false, true])
        {
            _game?.Dispose();
            _game = new WholeGame();
            EndTheDay();
            _game.PlayEvening(until: () => _game.Sees(seen));
            _game.Restart(killed: killed);
            Assert.Equal(isPaid ? (1, 1) : (0, 0), (_game.Stats.CurrentStageIndex, _game.Amount(Hazel)));
            Assert.Equal(isPaid ? "mg01_season002" : null, PlayerSaveState.Instance.Root.MainSave.ContentSavedData.currentStageId);
            if (isPaid) continue;
            EndTheDay();
            _game.PlayEvening();
            Assert.Equal((1, 1), (_game.Stats.CurrentStageIndex, _game.Amount(Hazel)));
        }
    }

    [Fact]
    public void A_dialog_of_the_game_opens_in_front_of_the_contest_and_hiding_the_contest_only_holds_it_up()
    {
        _game = new WholeGame(day: 6);
        EndTheDay();
        AwaitState(BattleState.Battle);
        Assert.False(_game.Sees("Reminder"));
        _game.Show<CloseGameConfirmModal>();
        _game.Tap("Close");
        Assert.Null(_game.Screens.ActiveModal);

        _game.PlayEvening(until: () =>
        {
            _game.Screens.HideGameContent();
            _game.Screens.ShowGameContent();
            return Battle.State == BattleState.StartDay;
        });
        _game.PlayEvening();
        Assert.Equal(6, _game.Stats.CurrentStageIndex);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void The_game_can_start_anew_while_the_next_day_loads(int frames)
    {
        _game = new WholeGame();
        EndTheDay();
        _game.PlayEvening(until: () => _game.Sees("Morning"));
        Assert.True(Host.RunUntil(() => SceneObject.FindAny<StartDayModal>()!.Object.Get<CoroutineRunner>() is not null));
        Host.Step(frames);
        Scenes.Load(LoadingManager.SceneName);
        Host.Step(3);
        Host.AwaitGame();
        Assert.Equal(1, _game.Stats.CurrentStageIndex);
    }

    [Fact]
    public void A_next_day_that_does_not_come_is_told()
    {
        _game = new WholeGame();
        SetLevels([]);
        EndTheDay();
        _game.PlayEvening(until: () => _game.Sees("ButtonNext"));
        Host.Run(0.5);
        PexilLoader.Instance.DependencyContainer!.UnBind<WelcomeBack>();
        Host.Expect("WelcomeBack");
        Host.Expect("WelcomeBack");
        Host.Expect("Exception loading next day");
        _game.Tap("ButtonNext");
        Assert.True(Host.RunUntil(StaticErrorDisplay.Instance.IsDebugScreenShowing));
    }

    /// <summary>Level n pays 2 + n pearls.</summary>
    private void SetLevels(double[] levels)
    {
        var data = _game.Get<IStaticDataManager>().GetData<AscensionRewardData>(_game.Stats.CurrentStage!.stageData.ascensionRewardId)!;
        AscensionRewardGroup[] groups = [.. levels.Select((power, i) => new AscensionRewardGroup(power, [$"mg01_pearls_{3 + i}"]))];
        typeof(AscensionRewardData).GetField("_ascensionRewardGroups", BindingFlags.Instance | BindingFlags.NonPublic)!.SetValue(data, groups);
    }

    private void EndTheDay()
    {
        _game.EndTheDay();
        // The contest only counts seconds.
        GameTime.TargetFrameRate = 10;
    }

    private void AwaitState(BattleState state) => Assert.True(Host.RunUntil(() => Battle.State == state), $"The battle never came to {state}");

    private void Knock(int times)
    {
        for (int i = 0; i < times; i++) Host.Tap(Crate);
    }
}
