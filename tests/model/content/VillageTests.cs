/*
 * Plays the authored village through a GameHost, from buying the bakery to ending the day and
 * returning from a save. Tests that need a running game open their own host, start the game with
 * NewGame, enter a stage with Play, and then act on the game, its stage and its bus. Goals stand
 * in slots: a successful claim puts the successor into the slot, or null when the slot has run
 * out. Listeners have to be subscribed before the step they watch, as they count only later
 * deliveries.
 */
using Veltrane;

namespace Tests.Model.Content;

/// <summary>The village from its first loaf to its last day.</summary>
public class VillageTests
{
    [Fact]
    public void The_village_is_authored_without_a_mistake()
    {
        using var host = new GameHost();
        Assert.Empty(ContentCheck.Problems(Village.Data));
    }

    [Fact]
    public void A_day_is_played_to_its_end_and_the_next_one_begins_fresh()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        Assert.Equal((50, 3, 0), (game.Held("cash"), game.Held("gems"), game.Held("recipe")));
        // Availability is separate from the amount: the recipe is available with none held, and
        // honey is not until the next day.
        Assert.Equal((true, false), (Available(game, "recipe"), Available(game, "honey")));
        int announced = 0;
        game.Bus.SubscribeEventListener<AscensionAvailableEvent>(_ => announced++);

        // Two loaves a minute and a half of baking apart: the first slot's goal is reached, then the second's.
        IGenerator bakery = game.Business("bakery");
        bakery.Buy();
        bakery.Automate();
        host.Run(seconds: 81);
        Assert.Equal((60, true, false), (game.Held("cash"), game.Stage.activeGoals[0]!.canClaim, game.Stage.activeGoals[1]!.canClaim));
        // This goal cannot be claimed yet, so the call changes nothing and earn50 is still
        // incomplete below. The next claim pays 25, which takes the cash from 60 to 85.
        game.Stage.ClaimGoal(game.Stage.activeGoals[1]!);
        game.Stage.ClaimGoal(game.Stage.activeGoals[0]!);
        Assert.Equal((85, "earn60", 0), (game.Held("cash"), game.Stage.activeGoals[0]!.goalData.id, announced));
        Assert.Equal((true, false, false), (game.Stage.IsGoalComplete("earn40"), game.Stage.IsGoalComplete("earn60"), game.Stage.IsGoalComplete("earn50")));

        // The claimed purse brought the second goal over its target.
        game.Stage.ClaimGoal(game.Stage.activeGoals[1]!);
        // The second slot has no successor and turns null. This second successful claim is also
        // the one that opens the way to ascend, and it is announced once.
        Assert.Equal((null, 1, true), (game.Stage.activeGoals[1], announced, game.Stage.CanAscend()));
        host.Run(seconds: 130);
        // A further claim after the day may end must not announce it again, so the count stays at
        // 1.
        game.Stage.ClaimGoal(game.Stage.activeGoals[0]!);
        Assert.Equal((1, 2.0), (announced, game.Held("flour")));

        CurrencyAmount[] paid = game.Ascend(power: 100);
        // With the 2 flour already held, these two payments make the 10 checked next: flour is
        // carried into the new day, while the bakery has to be bought anew.
        Assert.Equal(["7 flour", "1 flour"], paid.Select(amount => amount.ToString()));
        Assert.Equal(("mg01_season002", 80, 10), (game.Stage.stageData.id, game.Held("cash"), game.Held("flour")));
        Assert.False(game.Business("bakery").generatorSavedData.isPurchased);
        Assert.True(Available(game, "honey"));
    }

    [Fact]
    public void A_goal_that_is_no_longer_on_offer_pays_nothing_and_leaves_its_successor()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Give("cash", 1000);
        IGoal first = game.Stage.activeGoals[0]!;
        game.Stage.ClaimGoal(first);
        // Cash now counts towards the successor as well, so a stale claim that acted on the slot
        // instead of the given goal would show in the cash or the slot.
        game.Give("cash", 1000);
        (double cash, IGoal? successor) = (game.Held("cash"), game.Stage.activeGoals[0]);

        game.Stage.ClaimGoal(first);

        Assert.Equal((cash, successor), (game.Held("cash"), game.Stage.activeGoals[0]));
    }

    [Fact]
    public void A_goal_that_is_claimed_twice_within_one_delivery_pays_once_and_makes_way_for_its_successor()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Give("cash", 1000);
        IGoal first = game.Stage.activeGoals[0]!;
        int claims = 0;
        game.Bus.SubscribeEventListener<ClaimGoalAction>(_ => claims++);
        // Claims made during a delivery wait in the queue, so both are asked for before either is
        // carried out, and the second has to be turned down on its turn. SubscribeOnce keeps the
        // cash paid as a reward from asking for more claims.
        game.Bus.SubscribeOnce<CurrencyChangedEvent>(_ =>
        {
            game.Stage.ClaimGoal(first);
            game.Stage.ClaimGoal(first);
        });

        game.Give("cash", 1000);

        Assert.Equal((1, 1), (claims, game.Stage.stageSavedData.GetNumberOfClaimedGoals()));
        // With exactMatch off, an implementation of the interface is accepted but null is not, so
        // an emptied slot fails here too.
        Assert.NotSame(first, Assert.IsType<IGoal>(game.Stage.activeGoals[0], exactMatch: false));
    }

    [Fact]
    public void A_claim_that_fails_does_not_announce_the_days_end_again()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        int announced = 0;
        game.Bus.SubscribeEventListener<AscensionAvailableEvent>(_ => announced++);
        game.Give("cash", 1000);
        // Claiming replaces entries of activeGoals, so the loop goes over a copy. These two claims
        // cause the one announcement.
        Array.ForEach([.. game.Stage.activeGoals], goal => game.Stage.ClaimGoal(goal!));
        game.Give("cash", 1000);
        IGoal third = game.Stage.activeGoals[0]!;
        var rewards = game.Container.Resolve<IRewardManager>();
        // Takes the place of the third goal's real reward by reusing its data, so that the claim
        // gets as far as granting and fails there.
        rewards.RegisterReward(new WithheldReward(rewards.GetReward(third.goalData.rewardId)!.rewardData));

        host.Tolerate("Failed to grant reward");
        game.Stage.ClaimGoal(third);

        // The refused goal keeps its slot, and the count is still the 1 from the earlier claims.
        Assert.Equal((1, third), (announced, game.Stage.activeGoals[0]));
    }

    [Fact]
    public void All_that_a_content_brings_is_at_work_once_it_has_loaded()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        Assert.True(game.Container.Resolve<ITimedRewardsManager>().GetTimedReward("gift")!.CanClaim);
        Assert.Equal("offer", Assert.Single(game.Container.Resolve<IStoreManager>().GetCurrencyStoreOffers("flour")).Data.id);
        Assert.Equal("8 flour", Assert.Single(game.Content.TradeSet!.Trades).OutputAmount.ToString());

        ITimedCurrency card = game.Stage.timedCurrencySets[0].TimedCurrencies[0];
        card.Buy();
        // The first purchase costs 1 of the 3 gems, and the next one already costs 2.
        Assert.Equal((1, 2, 2), (game.Held("recipe"), game.Held("gems"), card.GetPurchaseCost()));

        IGenerator bakery = game.Business("bakery");
        bakery.Buy();
        ((UpgradeableCurrency)card.Currency).Upgrade(game.Content, null!, 0);
        game.Modifiers.GetModifier<TimedBoost>("festival")!.IncrementDuration();
        // The upgraded card and the festival multiply the base payout of 5 instead of adding to
        // each other, which gives 30.
        Assert.Equal(5 * 3 * 2, bakery.payout);
    }

    [Fact]
    public void A_game_that_was_closed_goes_on_where_it_was()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Business("bakery").Buy();
        game.Business("bakery").Automate();
        game.Give("cash", 45);
        game.Stage.ClaimGoal(game.Stage.activeGoals[0]!);
        double evening = game.Held("cash");
        string save = game.Close();

        // No game is running while the clock moves, so the 50 cash below can only come from
        // catching up on load.
        host.Clock.Advance(TimeSpan.FromSeconds(100));
        game = host.NewGame(Village.Data, save).Play(Village.Main);
        Assert.Equal((evening + 50, 3), (game.Held("cash"), game.Held("gems")));
        Assert.Equal("earn60", game.Stage.activeGoals[0]!.goalData.id);
        // The offline earnings count towards the goal as well: 50 of them leave earn60 open.
        Assert.Equal(50, game.Stage.activeGoals[0]!.goalSequenceSavedData.Progression);
    }

    [Fact]
    public void A_day_that_asks_for_no_goals_can_end_at_once_and_never_announces_it()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.WithGoals("ab", required: 0)).Play(Village.Main);
        int announced = 0;
        game.Bus.SubscribeEventListener<AscensionAvailableEvent>(_ => announced++);
        Assert.True(game.Stage.CanAscend());
        // Claims still go through here, but neither may announce an end that was possible from the
        // start.
        Claim(game, 2);
        Assert.Equal(0, announced);
    }

    [Fact]
    public void A_goal_is_complete_once_its_slot_has_passed_it()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.WithGoals("abc")).Play(Village.Main);
        Claim(game, 1);
        // Moves the slot past b without claiming it. Completion follows the index, so b counts as
        // complete and c, now on offer, does not.
        game.Stage.stageSavedData.goalSequenceSavedData[0]!.GoalIndex = 2;
        Assert.Equal([true, true, false], "abc".Select(goal => game.Stage.IsGoalComplete($"{goal}")));
    }

    /// <summary>Two of the goals abcde are claimed and the third is half done when the update comes.</summary>
    [Theory]
    [InlineData("abcde", "cde")]
    [InlineData("acbde", "cde")]
    [InlineData("adceb", "cde")]
    [InlineData("abdec", "cde")]
    [InlineData("xadce", "cxde")]
    [InlineData("abde", "de")]
    [InlineData("acdeb", "cde", true)]
    [InlineData("abdec", "cde", true)]
    public void An_update_that_moves_goals_loses_none_and_brings_none_twice(string moved, string expected, bool olderSave = false)
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.WithGoals("abcde")).Play(Village.Main);
        Claim(game, 2);
        // Claim gives 10 cash for each goal, so 5 brings the third one halfway.
        game.Give("cash", 5);
        // With the list of claimed goals emptied, the remaining saved data must suffice to tell
        // which goals are done.
        if (olderSave) game.Stage.stageSavedData.goalSequenceSavedData[0]!.ClaimedGoals.Clear();
        string save = game.Close();

        game = host.NewGame(Village.WithGoals(moved, awaited: "a"), save).Play(Village.Main);
        // The condition awaits goal a, claimed before the save, and must be met on load without a
        // new claim.
        Assert.True(game.Container.Resolve<IConditionManager>().GetCondition("present")!.ConditionMet);
        // Progress belongs to the goal and not to the position: c keeps its 5 wherever it has
        // moved, but if c is gone, the goal now on offer starts at 0.
        Assert.Equal(moved.Contains('c') ? 5 : 0, game.Stage.activeGoals[0]!.goalSequenceSavedData.Progression);
        string claimed = Claim(game, 1);
        game = host.NewGame(Village.WithGoals(moved), game.Close()).Play(Village.Main);
        // The second reload checks that the order survives another save. Asking for 9 goals runs
        // the slot empty: for "xadce" the half-done c comes first, then the new x, then d and e.
        Assert.Equal(expected, claimed + Claim(game, 9));
    }

    /// <summary>
    /// Without a saved stage the first day counts as reached, so b follows. An unknown id gives
    /// index -1 and no neighbours.
    /// </summary>
    [Theory]
    [InlineData(null, null, "b", 0)]
    [InlineData("b", "a", "c", 1)]
    [InlineData("c", "b", null, 2)]
    [InlineData("gone", null, null, -1)]
    public void A_content_knows_the_days_around_the_one_the_player_has_reached(string? reached, string? before, string? after, int index)
    {
        // The name is qualified because plain Content would mean the enclosing namespace here.
        var content = new Veltrane.Content(new ContentParameters
        {
            contentData = new ContentData("town", ["a", "b", "c"], []),
            contentSavedData = new ContentSavedData { currentStageId = reached },
        });
        Assert.Equal((before, after, index), (content.previousStageId, content.nextStageId, content.currentStageIndex));
    }

    [Fact]
    public void After_the_last_day_comes_the_last_day_again()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        for (int day = 1; day <= 3; day++)
        {
            while (!game.Stage.CanAscend())
            {
                game.Give("cash", 100);
                // OfType skips slots that have run out, and ToArray fixes the list before claims
                // replace its entries.
                foreach (IGoal goal in game.Stage.activeGoals.OfType<IGoal>().ToArray()) game.Stage.ClaimGoal(goal);
            }
            game.Ascend();
            Assert.Equal("mg01_season002", game.Stage.stageData.id);
        }
    }

    [Fact]
    public void A_stage_that_an_event_no_longer_has_is_left_for_the_first()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data);
        // Must be written before Play, which picks the stage to enter.
        PlayerSaveState.Instance.Root.EventSave.CurrentStage = new StageSavedData { stageID = "ev01_season009", hasStarted = true };
        game.Play(Village.FairInfo);
        Assert.Equal("ev01_season001", game.Stage.stageData.id);
    }

    [Theory]
    [InlineData(49, new string[0])]
    [InlineData(50, new[] { "some" })]
    [InlineData(999, new[] { "some" })]
    [InlineData(1000, new[] { "last" })]
    public void More_ascension_power_pays_more_until_a_group_is_out_of_reach(double power, string[] rewards)
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        var action = game.Bus.GetAction<GrantAscendRewardsAction>();
        // GetRewardIds takes no power itself; it uses the one loaded here.
        action.Load(game.Stage, power);
        // The last group asks for little, but stands behind one that asks for more.
        AscensionRewardGroup[] groups = [new(50, ["some"]), new(1000, ["most"]), new(20, ["last"])];
        // The groups are walked in order up to the first that is out of reach, and the last one
        // reached pays alone. At 999 the walk stops at the second group and pays "some"; at 1000
        // it gets through to "last".
        Assert.Equal(rewards, action.GetRewardIds(game.Stage, groups));
    }

    /// <summary>Reaches and claims the first slot's goals one after another, up to so many, and tells which they were.</summary>
    private static string Claim(Game game, int goals)
    {
        string claimed = "";
        // The length of the text counts the goals, so ids must be one letter long. A null slot
        // ends the loop early.
        while (claimed.Length < goals && game.Stage.activeGoals[0] is { } goal)
        {
            // Must be enough to reach a goal, since the id is added below without a look at the
            // outcome.
            game.Give("cash", 10);
            game.Stage.ClaimGoal(goal);
            claimed += goal.goalData.id;
        }
        return claimed;
    }

    private static bool Available(Game game, string currencyId) => game.Currencies.GetCurrency(currencyId)!.available;

    /// <summary>
    /// Has rewards but cannot be claimed, which makes granting fail. The empty results only satisfy
    /// the interface.
    /// </summary>
    private sealed record WithheldReward(IRewardData rewardData) : IReward
    {
        public bool CanClaim() => false;

        public bool HasRewards() => true;

        public CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext) => [];

        public Dictionary<string, Dictionary<string, double>> CalculateRewardsByRarity(object? optionalExpressionContext) => [];

        public Dictionary<string, ICurrency> CalculateValidRewardCurrencies() => [];
    }
}
