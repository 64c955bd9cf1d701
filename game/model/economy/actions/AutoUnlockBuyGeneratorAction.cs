using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Buys a business and hands out its cards: with none of them yet, but from now on obtained.</summary>
public class AutoUnlockBuyGeneratorAction(ICurrencyManager currencyManager, ITimerService timerService)
    : BuyGeneratorAction(currencyManager, timerService)
{
    public AutoUnlockBuyGeneratorAction CloneDependencies() => new(currencyManager, timerService);

    protected override void UnlockGenerator()
    {
        base.UnlockGenerator();
        foreach (string cardId in generator.generatorData.associatedUpgradeableCurrencyIds)
        {
            currencyManager.AddCurrencyAmount(
                cardId, 0, "generator_unlock", Vector2.Zero, SprayVisuals.Disabled, ParticleCount.Default);
        }
    }
}
