/*
 * Grants the reward of a purchase through the base action, with a fresh seed and sprays disabled.
 * Load has to come before Do, which reads the purchase that Load stored.
 */
using System.Numerics;
using UI;

namespace Veltrane;

/// <summary>Opens a crate that was bought. The store runs it itself and shows what it paid.</summary>
public class StoreCoolerRewardAction(
    IRewardManager rewardManager, ICurrencyManager currencyManager, IActionManager actionManager)
    : GrantRewardAction(rewardManager, currencyManager, actionManager)
{
    private PurchaseReward _coolerData = null!;

    public override Type[] dispatchAs => DispatchAs<StoreCoolerRewardAction>.Own;

    public void Load(PurchaseReward coolerData) => _coolerData = coolerData;

    /// <summary>
    /// The seed comes from Chance and not from the purchase, so a second run can pay differently.
    /// </summary>
    public override void Do() => GrantRewards(
        [_coolerData.rewardId], Chance.Range(0, int.MaxValue), _coolerData.id, Vector2.Zero, SprayVisuals.Disabled,
        ParticleCount.Default, null);

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        // Keeps a pooled action from holding on to the purchase.
        _coolerData = null!;
    }
}
