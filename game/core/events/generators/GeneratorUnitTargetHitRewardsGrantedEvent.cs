/*
 * Reports what a generator's unit target granted, as multipliers and currency amounts.
 */
namespace Veltrane;

public class GeneratorUnitTargetHitRewardsGrantedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<GeneratorUnitTargetHitRewardsGrantedEvent>.Own;

    public MultiplierAmount[] multiplierAmounts { get; set; } = null!;

    public CurrencyAmount[] currencyRewardAmounts { get; set; } = null!;

    /// <summary>
    /// Names the generator by id, unlike GeneratorUnitTargetHitEvent, which carries the generator
    /// object.
    /// </summary>
    public string generatorId { get; set; } = null!;

    public string source { get; set; } = null!;

    public override void OnReturnToPool()
    {
        currencyRewardAmounts = null!;
        generatorId = null!;
    }
}
