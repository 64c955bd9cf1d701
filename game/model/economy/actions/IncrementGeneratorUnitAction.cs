using System.Numerics;
using Core.Analytics;
using UI;

namespace Veltrane;

/// <summary>Buys more units of a business and grants the reward of the unit target that they reach.</summary>
public class IncrementGeneratorUnitAction(
    ICurrencyManager currencyManager, IEconomy economy, IRewardManager rewardManager, IActionManager actionManager)
    : GrantRewardAction(rewardManager, currencyManager, actionManager)
{
    public override Type[] dispatchAs => DispatchAs<IncrementGeneratorUnitAction>.Own;

    public IGenerator generator { get; private set; } = null!;

    /// <summary>The number of units to add.</summary>
    public int value { get; private set; }

    /// <summary>The last unit target reached before the purchase; -1 for none.</summary>
    public int startingUnitTargetIndex { get; private set; }

    /// <summary>The last unit target reached after it.</summary>
    public int finalUnitTargetIndex { get; private set; }

    public void Load(IGenerator generator, int value)
    {
        this.generator = generator;
        this.value = value;
    }

    public override void Do()
    {
        GeneratorSavedData saved = generator.generatorSavedData;
        PayForIncrement();
        startingUnitTargetIndex = saved.generatorUnitTargetHit - 1;
        saved.IncrementGeneratorUnit(value, generator.generatorUnitTargetSequence);
        generator.RefreshCache();
        bool bonus = CheckGeneratorUnitTargetHit();

        string id = generator.generatorData.id;
        int bought = value, total = saved.generatorUnit;
        AnalyticsMediator.Report(platform => platform.OnBuyCustomers(id, bought, total, bonus, maxed: bought > 1));
    }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        generator = null!;
        value = 0;
        startingUnitTargetIndex = 0;
        finalUnitTargetIndex = 0;
    }

    protected void PayForIncrement() => currencyManager.RemoveCurrencyAmount(
        generator.generatorBalanceData.generatorUnitCurrencyId,
        economy.GetIncrementGeneratorUnitCost(value, generator, true, null),
        "increment_generator_unit");

    /// <summary>Grants the reward of the last target crossed, and of that one only. False when none was.</summary>
    protected bool CheckGeneratorUnitTargetHit()
    {
        finalUnitTargetIndex = generator.generatorSavedData.generatorUnitTargetHit - 1;
        if (finalUnitTargetIndex == startingUnitTargetIndex) return false;

        IGeneratorUnitTarget target = generator.generatorUnitTargetSequence.GetGeneratorUnitTarget(finalUnitTargetIndex)!;
        MultiplierAmount[] multipliers = GetMultipliersToShow();
        string source = $"business_{generator.generatorData.id}_breakpoint_{finalUnitTargetIndex}";
        GrantRewards(
            target.generatorUnitTargetData.rewardId, Chance.Range(0, int.MaxValue), source,
            Vector2.Zero, SprayVisuals.ManuallyCalled, ParticleCount.Default);

        var granted = eventManager.GetEvent<GeneratorUnitTargetHitRewardsGrantedEvent>();
        granted.multiplierAmounts = multipliers;
        granted.currencyRewardAmounts = rewardResults;
        granted.generatorId = generator.generatorData.id;
        granted.source = source;
        eventManager.QueueEvent(granted, generator);
        return true;
    }

    /// <summary>The first target shows what each modifier is worth; later ones show by how much the last step raised it.</summary>
    private MultiplierAmount[] GetMultipliersToShow()
    {
        List<MultiplierAmount> multipliers = [];
        int final = finalUnitTargetIndex;
        foreach (IModifierData data in generator.generatorBalanceData.modifierDatas)
        {
            Sprite? icon = (data.modifierCategoryData as ModifierCategoryData)?.GetVisuals()?.ModifierRewardIcon;
            if (startingUnitTargetIndex == -1)
            {
                multipliers.Add(new MultiplierAmount(icon, data.GetAmount(final)));
            }
            else if (final < data.amounts.Length && Math.Abs(data.amounts[final - 1] - data.amounts[final]) > 0.5)
            {
                multipliers.Add(new MultiplierAmount(icon, data.amounts[final] / data.amounts[final - 1]));
            }
        }
        return [.. multipliers];
    }
}
