namespace Veltrane;

public class CurrencyUnlockedEvent : CurrencyEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyUnlockedEvent>.Own;

    public string source { get; set; } = "";

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        source = "";
    }

    /// <summary>The currency as a card, or null when it is none.</summary>
    public IUpgradeableCurrency? asUpgradeableCurrency => currency as IUpgradeableCurrency;
}
