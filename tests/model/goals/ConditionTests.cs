/*
 * Checks the conditions that open features, each in a game of its own on the GoalGarden or Village
 * content. Most tests author a data record, pass it to Load, which creates the condition and
 * connects it to the game's container, and then change the game by deeds, bus events, finished
 * days or clock time. The outcome is read from ConditionMet or heard as a ConditionMetEvent. Some
 * tests call CheckConditions themselves, where time or a first check must be taken into account.
 */
using Core;
using Core.Analytics;
using Tests.Model.Economy;
using Tests.Model.Content;
using Veltrane;

namespace Tests.Model.Goals;

public class ConditionTests
{
    [Fact]
    public void Conditions_are_found_by_id_and_none_is_always_met()
    {
        using var host = new GameHost();
        Game game = host.NewGame(GoalGarden.Data).Play(GoalGarden.Main);
        IConditionManager conditions = game.Container.Resolve<IConditionManager>();
        // Both come from the garden's shared records: the first waits for the opening stage and is
        // met at once, the second needs one claimed goal.
        Assert.Equal((true, false), (conditions.GetCondition("first day")!.ConditionMet, conditions.GetCondition("first goal")!.ConditionMet));

        Condition first = New("day"), second = New("day");
        conditions.RegisterConditions([first, second]);
        // Registering two conditions with one id is allowed, and the later one is found.
        Assert.Same(second, conditions.GetCondition("day"));
        Assert.True(conditions.GetCondition("")!.ConditionMet);
        // Null and the empty id lead to one shared condition that is met, so data without a
        // condition is not held back. An unknown id is reported and gives null.
        Assert.Same(conditions.GetCondition(""), conditions.GetCondition(null));
        host.Expect("Condition Condition id: night not found");
        Assert.Null(conditions.GetCondition("night"));

        static Condition New(string id) => new(Town.Author<ConditionData>(new { id }), new ConditionSavedData());
    }

    /// <summary>
    /// Stage indexes count from 0, so index 1 is the second day. Without the lock a condition is
    /// met on its day and later.
    /// </summary>
    [Theory]
    [InlineData(0, false, true, true)]
    [InlineData(1, false, false, true)]
    // Locked to its day; one that was met keeps that until the game starts again.
    [InlineData(0, true, true, true)]
    [InlineData(1, true, false, true)]
    public void A_stage_opens_what_waits_for_it(int stageIndex, bool lockToStage, bool onFirstDay, bool onSecondDay)
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        var data = Town.Author<StageConditionData>(new { id = "open", stageIndex, lockToStage });
        ICondition condition = Load(game, data);
        condition.CheckConditions();
        Assert.Equal(onFirstDay, condition.ConditionMet);
        game.FinishDay();
        // No CheckConditions here: after Load the condition follows the change of day by itself.
        Assert.Equal(onSecondDay, condition.ConditionMet);

        // A second condition from the same data stands for a new start on the second day. It has
        // no memory of the first, so a lock to index 0 now gives false, while a lock to index 1
        // gives true.
        ICondition anew = Load(game, data);
        anew.CheckConditions();
        Assert.Equal(!lockToStage || stageIndex == 1, anew.ConditionMet);
        Assert.Equal($"stage_title {stageIndex + 1}", anew.ReadableCondition());
    }

    [Fact]
    public void What_the_player_does_on_the_right_day_opens_features()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        List<string> met = [];
        // Collects ids in the order they are met, which the assertions below compare as well.
        game.Bus.SubscribeEventListener<ConditionMetEvent>(now => met.Add(now.condition.ConditionData.id));
        Load(game, Town.Author<BuildGeneratorConditionData>(new { id = "bakery built", generatorId = "bakery" }));
        // Same business but stage index 1, so the purchase on the first day must not meet it.
        Load(game, Town.Author<BuildGeneratorConditionData>(new { id = "bakery built tomorrow", generatorId = "bakery", stageIndex = 1 }));
        Load(game, Town.Author<StageGoalConditionData>(new { id = "earn40 claimed", goalId = "earn40" }));
        Load(game, Town.Author<StageGoalCountConditionData>(new { id = "two claimed", goalCount = 2 }));
        Load(game, Town.Author<ActivateGoalConditionData>(new { id = "earn60 offered", goalId = "earn60" }));
        Load(game, Town.Author<MilestoneCompleteConditionData>(new { id = "second milestone", milestoneId = "second" }));

        game.Business("bakery").Buy();
        Assert.Equal(["bakery built"], Heard());
        game.Give("cash", 100);
        // Slot 1 goes first on purpose: it is not earn40, and one claimed goal is too few for the
        // count of two.
        Claim(1);
        Assert.Empty(Heard());
        Claim(0);
        // The offer of earn60 comes first because ClaimGoal puts it in the slot before Claim
        // queues the GoalClaimedEvent that the other two wait for.
        Assert.Equal(["earn60 offered", "earn40 claimed", "two claimed"], Heard());

        IMilestone[] milestones = [.. new[] { "first", "second" }.Select(id => new Milestone(new MilestoneParameters
        {
            milestoneData = Town.Author<MilestoneData>(new { id }),
            milestoneSavedData = new MilestoneSavedData(),
            eventManager = game.Bus,
        }))];
        // Both milestones are completed, but only the id the condition names may be heard.
        foreach (IMilestone milestone in milestones) game.Bus.QueueEvent(new MilestoneCompleteEvent { milestone = milestone });
        Assert.Equal(["second milestone"], Heard());

        game.FinishDay();
        game.Business("bakery").Buy();
        Assert.Equal(["bakery built tomorrow"], Heard());

        // Empties the list as it reads it, so each assertion sees only what was met since the one
        // before.
        string[] Heard()
        {
            string[] heard = [.. met];
            met.Clear();
            return heard;
        }

        // The dialog tells that the goal is claimed when the player has seen the reward.
        void Claim(int slot)
        {
            game.Stage.ClaimGoal(game.Stage.activeGoals[slot]!);
            game.Bus.QueueEvent(new GoalClaimedEvent { stage = game.Stage });
        }
    }

    /// <summary>
    /// The delay ends at 60 minutes and a window of 7200 seconds at 180. The steps add up to 57,
    /// 63, 177 and 183 minutes, just outside the tolerance on either side of both limits. A window
    /// of 0 has no end and leaves 0 as the remaining time; a closed one gives -1.
    /// </summary>
    [Theory]
    [InlineData(0, true, 0)]
    [InlineData(7200, false, -1)]
    public void A_promotion_of_an_event_begins_later_and_ends_with_its_window(float window, bool metInTheEnd, double remaining)
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Calendar.SetCalendarItem(Village.Fair());
        var condition = (DelayStartCondition)Load(game, Town.Author<DelayStartConditionData>(
            new { id = "later", startDelayInSeconds = 3600, availabilityWindowInSeconds = window }));

        // Its times are exact to two minutes.
        Assert.False(After(minutes: 57));
        Assert.True(After(minutes: 6));
        Assert.True(After(minutes: 114));
        Assert.Equal(metInTheEnd, After(minutes: 6));
        Assert.Equal(remaining, condition.RemainingTime());

        // Advances the clock from where the last call left it, then checks by hand before reading
        // the result.
        bool After(double minutes)
        {
            host.Clock.Advance(TimeSpan.FromMinutes(minutes));
            condition.CheckConditions();
            return condition.ConditionMet;
        }
    }

    /// <summary>
    /// The window is 7 days and counts from the last purchase, or from the first when no last time
    /// is stored. So 6 days is inside and 8 outside, and a first purchase 30 days ago still counts
    /// with another 6 days ago. With no purchases the times do not matter.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, false)]
    [InlineData(1, 0, 6, true)]
    [InlineData(1, 0, 8, false)]
    [InlineData(2, 6, 30, true)]
    public void A_purchase_counts_for_a_while(int purchases, int daysSinceLast, int daysSinceFirst, bool isPurchaser)
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        // The history has to be filled in before Load, because ConditionMet is read right after it
        // without another check.
        AnalyticsSaveData history = AnalyticsSaveData.Instance!;
        history.inAppPurchases = purchases;
        history.lastPurchaseTime = daysSinceLast == 0 ? 0 : Ago(daysSinceLast);
        history.firstPurchaseTime = Ago(daysSinceFirst);
        // The same history is asked both ways: a condition for non-purchasers must be met just
        // when the one for purchasers is not.
        foreach (bool wanted in (bool[])[true, false])
        {
            ICondition condition = Load(game, Town.Author<PurchaseConditionData>(
                new { id = $"purchaser {wanted}", isPurchaser = wanted, purchaseTimeWindow = 7 * 86400 }));
            Assert.Equal(isPurchaser == wanted, condition.ConditionMet);
        }

        static double Ago(int days) => TimerUtil.ToTimestamp(Clock.UtcNow.AddDays(-days));
    }

    [Fact]
    public void The_offer_for_new_players_is_there_on_its_day()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        // Bound before the condition loads, and it starts with the button shown, so that the
        // hiding can be seen as an effect of the met condition.
        var news = new NewsFeatureService { IsNewsButtonOnMap = true };
        game.Container.Bind(news);
        // Any keys do: these are on, 1 and 7.
        var condition = (NewPlayerOfferCondition)Load(game, Town.Author<NewPlayerOfferConditionData>(
            new { id = "offer", isActive = "BankUIEnabled", level = "ExceptionsReportingProvider", duration = "OfferwallDaysSinceLastPurchase" }));
        // The duration key is read as days and handed out in seconds: 7 becomes 604800.
        Assert.Equal((true, true, 7 * 86400), (condition.ConditionMet, news.HideNewsButtonOnMap, condition.GetNewPlayerOfferDuration()));
        game.FinishDay();
        condition.CheckConditions();
        Assert.False(condition.ConditionMet);

        // With no keys named the offer is off, and its stage index reads 5.
        ICondition switchedOff = Load(game, Town.Author<NewPlayerOfferConditionData>(new { id = "none" }));
        Assert.Equal((false, 5), (switchedOff.ConditionMet, switchedOff.ConditionData.StageIndex));
    }

    /// <summary>
    /// The data decides the concrete type through CreateCondition, so callers that need members
    /// beyond ICondition cast the result. The game must already be playing, as Load takes what it
    /// needs from its container.
    /// </summary>
    private static ICondition Load(Game game, IConditionData data)
    {
        ICondition condition = data.CreateCondition();
        condition.Load(game.Container);
        return condition;
    }
}
