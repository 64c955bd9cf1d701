/*
 * Hands listeners the bank service; the reference is dropped on return to the pool.
 */
namespace Veltrane;

public class BankInitializedEvent : BankEvent
{
    public override Type[] dispatchAs => DispatchAs<BankInitializedEvent>.Own;

    public BankService Service { get; set; } = null!;

    public override void OnReturnToPool() => Service = null!;
}
