/*
 * Carries the amount before an increase and the increase itself; both are zeroed for the pool.
 */
namespace Veltrane;

public class BankIncreasedEvent : BankEvent
{
    public override Type[] dispatchAs => DispatchAs<BankIncreasedEvent>.Own;

    public double bankStartingAmount { get; set; }

    public double bankDeltaAmount { get; set; }

    public override void OnReturnToPool()
    {
        bankStartingAmount = 0;
        bankDeltaAmount = 0;
    }
}
