/*
 * Carries the amount a claim paid; pooling resets it to zero.
 */
namespace Veltrane;

public class BankClaimedEvent : BankEvent
{
    public override Type[] dispatchAs => DispatchAs<BankClaimedEvent>.Own;

    public double amountAwarded { get; set; }

    public override void OnReturnToPool() => amountAwarded = 0;
}
