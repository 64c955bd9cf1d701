using Veltrane;

namespace Tests.Tools.Play;

/// <summary>
/// A person who always does the sensible thing, at a tap every few seconds: claims what is ready, buys what pays for itself
/// soonest, and empties the tills in between. What happens goes into the diary.
/// </summary>
internal sealed class SensiblePlayer(Game game, HeadlessHost host, Diary diary)
{
    private const double SecondsPerTap = 3;

    /// <summary>How long the evening's crate is thumped, and how fast.</summary>
    private const double EveningTaps = 15 * 4;

    private static readonly TimeSpan Visit = TimeSpan.FromMinutes(12);

    private readonly Housekeeping _house = new(game, diary);
    private DateTimeOffset _cameAt = host.Clock.GetUtcNow();
    private int _visits;

    private IEnumerable<IGenerator> Shops => game.Stage.generators;
    private IEnumerable<IGenerator> OpenShops => Shops.Where(shop => shop.generatorSavedData.isPurchased);
    private IEnumerable<IGoal> Goals => game.Stage.activeGoals.OfType<IGoal>();
    private string CoinId => game.Content.contentData.GameCurrencyId;
    private double Coins => game.Held(CoinId);

    /// <summary>Looks in a few times a day, in place of staying.</summary>
    public bool ComesAndGoes { get; init; }

    /// <summary>How long the player is then away between visits, again and again.</summary>
    public IReadOnlyList<double> HoursAway { get; init; } = PlayPlan.FourVisitsADay;

    /// <summary>Never opens the market, not even for the free crate.</summary>
    public bool ShunsMarket
    {
        get => _house.ShunsMarket;
        init => _house.ShunsMarket = value;
    }

    /// <summary>Plays on until the day can end. False when it doesn't within the time.</summary>
    public bool PlayDay(TimeSpan limit)
    {
        DateTimeOffset end = host.Clock.GetUtcNow() + limit;
        diary.BeginDay(game);
        while (!game.Stage.CanAscend())
        {
            if (host.Clock.GetUtcNow() >= end) return false;
            Spend();
        }
        foreach (IGoal goal in Goals.Where(goal => goal.canClaim).ToArray()) Claim(goal);
        diary.EndDay(game);
        return true;
    }

    /// <summary>Goes on after the last day is done.</summary>
    public void PlayOn(TimeSpan time)
    {
        DateTimeOffset end = host.Clock.GetUtcNow() + time;
        diary.BeginAfterwards(game);
        while (host.Clock.GetUtcNow() < end) Spend();
        diary.EndDay(game);
    }

    public void GoToBed()
    {
        double power = EveningTaps * game.Formulas.GetAscensionPower(game.Stage, true, null);
        diary.Note($"the evening's crate, thumped with {power:0}: " + string.Join(", ", game.Ascend(power).Select(diary.Say)));
    }

    /// <summary>A tap, and the time until the next.</summary>
    private void Spend()
    {
        Tap();
        host.Run(SecondsPerTap);
        if (ComesAndGoes && host.Clock.GetUtcNow() - _cameAt >= Visit) Leave(TimeSpan.FromHours(HoursAway[_visits++ % HoursAway.Count]));
    }

    private void Leave(TimeSpan time)
    {
        double left = Coins;
        diary.NoteEarnings(game.Stage.GetCurrencyEarned(CoinId));
        game.Content.contentSavedData.timeModified = TimerUtil.ToTimestampMs(Clock.UtcNow);
        game.Offline.OnApplicationPaused(true);
        host.Clock.Advance(time);
        game.Offline.OnApplicationPaused(false);
        _cameAt = host.Clock.GetUtcNow();
        diary.NoteEarnings(game.Stage.GetCurrencyEarned(CoinId));
        diary.BeginVisit($"back after {time.TotalHours} hours: {diary.Say(new CurrencyAmount(CoinId, left, false))} have become {diary.Say(new CurrencyAmount(CoinId, Coins, false))}");
    }

    private void Tap()
    {
        if (Goals.FirstOrDefault(goal => goal.canClaim) is { } done)
        {
            Claim(done);
            return;
        }
        if (_house.DoSomething()) return;
        double coins = Coins, income = Math.Max(Shops.Sum(shop => Earns(shop)), 0.01);
        Wish? wish = Wishes().Concat(Errands(income)).MinBy(wish => wish.Patience(coins, income));
        if (wish?.Fulfil() == true) return;
        OpenShops.Where(shop => shop.CanCollect()).MaxBy(shop => shop.payout)?.Collect(default, SprayVisuals.Disabled, 1);
    }

    private void Claim(IGoal goal)
    {
        diary.BeforeClaim(goal);
        game.Stage.ClaimGoal(goal);
        // What the dialog says that shows the reward.
        var claimed = game.Bus.GetEvent<GoalClaimedEvent>();
        claimed.stage = game.Stage;
        game.Bus.QueueEvent(claimed);
    }

    /// <summary>What the town can grow by.</summary>
    private IEnumerable<Wish> Wishes()
    {
        foreach (IGenerator shop in Shops)
        {
            if (!shop.generatorSavedData.isPurchased)
            {
                if (shop.MeetsBuyUnlockRequirements()) yield return Open(shop, gainFactor: 3);
                continue;
            }
            if (CanHire(shop)) yield return Automate(shop);
            yield return Invite(shop, ToNextTarget(shop));
        }
    }

    /// <summary>What the goals ask for and can be had at once: worth it for the reward.</summary>
    private IEnumerable<Wish> Errands(double income)
    {
        foreach (IGoal goal in Goals)
        {
            Wish? errand = goal.goalData switch
            {
                BuySpecificGeneratorGoalData of when Closed(of) is { } shop => Open(shop),
                AutomateSpecificGeneratorGoalData of when Find(of) is { } shop && CanHire(shop) => Automate(shop),
                AutomateGeneratorsGoalData => OpenShops.Where(CanHire).Select(shop => Automate(shop)).MinBy(wish => wish.Cost),
                GetGeneratorUnitsForSpecificGeneratorGoalData of when Find(of) is { } shop => Invite(shop, (int)of.amount - shop.generatorSavedData.generatorUnit),
                GetGeneratorUnitsForAllGeneratorsGoalData of => OpenShops.Select(shop => (shop, missing: (int)of.amount - shop.generatorSavedData.generatorUnit))
                    .Where(shop => shop.missing > 0).Select(shop => Invite(shop.shop, shop.missing)).MinBy(wish => wish.Cost),
                GetGeneratorUnitsForGeneratorsGoalData of => OpenShops.Select(shop => (shop, missing: (int)of.amount - shop.generatorSavedData.generatorUnit))
                    .Where(shop => shop.missing > 0).Select(shop => Invite(shop.shop, shop.missing)).MinBy(wish => wish.Cost),
                GetTotalGeneratorUnitsGoalData => OpenShops.Select(shop => Invite(shop, 10)).MinBy(wish => wish.Cost),
                HitGeneratorUnitTargetsGoalData => OpenShops.Where(shop => shop.HasMoreBreakpoints())
                    .Select(shop => Invite(shop, ToNextTarget(shop))).MinBy(wish => wish.Cost),
                _ => null,
            };
            // An errand is done when it takes less time than anything else would take to pay.
            if (errand is not null) yield return errand with { Gain = Math.Max(errand.Gain, income) };
        }

        IGenerator? Find(SpecificGeneratorGoalData goal) => OpenShops.FirstOrDefault(shop => shop.generatorData.id == goal.generatorId);
        IGenerator? Closed(SpecificGeneratorGoalData goal) =>
            Shops.Except(OpenShops).FirstOrDefault(shop => shop.generatorData.id == goal.generatorId && shop.MeetsBuyUnlockRequirements());
    }

    private bool CanHire(IGenerator shop) => !shop.IsAutomated() && shop.CanAffordAutomationCards()
        && _house.IsMet(game.Container.Resolve<ISharedContent>().SharedContentData.AutomateUnlockConditionId);

    private Wish Open(IGenerator shop, double gainFactor = 1) =>
        new(shop.costToBuy, gainFactor * Earns(shop, 1), () => Buy(shop.CanBuy(), shop.Buy));

    private Wish Automate(IGenerator shop) =>
        new(shop.costToAutomate, Math.Max(Earns(shop, 0, automated: true) - Earns(shop), 0), () => Buy(shop.CanAutomate(), shop.Automate));

    private Wish Invite(IGenerator shop, int customers)
    {
        customers = Math.Max(customers, 1);
        double cost = game.Formulas.GetIncrementGeneratorUnitCost(customers, shop, true, null);
        return new Wish(cost, Earns(shop, customers) - Earns(shop), () =>
        {
            // A few at a time, or else the taps are wasted.
            int affordable = game.Formulas.GetMaxAffordableUnits(shop, true, customers, null, false);
            return Buy(affordable >= Math.Min(customers, Math.Max(1, shop.generatorSavedData.generatorUnit / 4)), () => shop.IncrementGeneratorUnit(affordable));
        });
    }

    private static bool Buy(bool can, Action buy)
    {
        if (can) buy();
        return can;
    }

    private static int ToNextTarget(IGenerator shop)
    {
        int owned = shop.generatorSavedData.generatorUnit;
        return shop.HasMoreBreakpoints() ? NextTarget(shop) - owned : Math.Max(1, owned / 10);
    }

    private static int NextTarget(IGenerator shop) =>
        shop.generatorUnitTargetSequence.GetGeneratorUnitTargetProgression(shop.generatorSavedData.generatorUnitTargetHit);

    /// <summary>What a shop earns in a second with so many more customers. A till that is emptied by hand waits for its turn.</summary>
    private double Earns(IGenerator shop, int customers = 0, bool automated = false)
    {
        GeneratorSavedData saved = shop.generatorSavedData;
        double payout = game.Formulas.GetPayout(shop, true, null, customers), speed = game.Formulas.GetSpeed(shop, true, null);
        if (customers > 0 && shop.HasMoreBreakpoints() && saved.generatorUnit + customers >= NextTarget(shop))
            payout *= TargetFactor(shop, saved.generatorUnitTargetHit);
        if (automated || saved.isAutomated) return payout / speed;
        int byHand = OpenShops.Count(open => !open.IsAutomated()) + (saved.isPurchased ? 0 : 1);
        // Nobody empties the tills of somebody who is away.
        return payout / Math.Max(speed, SecondsPerTap * byHand) * (ComesAndGoes ? 0.1 : 1);
    }

    private static double TargetFactor(IGenerator shop, int target) => shop.generatorBalanceData.modifierDatas
        .Select(modifier => modifier.GetAmount(target) / (target > 0 ? modifier.GetAmount(target - 1) : 1))
        .Aggregate(1.0, (all, factor) => all * factor);
}
