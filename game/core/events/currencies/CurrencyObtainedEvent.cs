namespace Veltrane;

/// <summary>The player owns this currency for the first time.</summary>
public class CurrencyObtainedEvent : CurrencyEvent
{
    public override Type[] dispatchAs => DispatchAs<CurrencyObtainedEvent>.Own;

    public string source { get; set; } = "";

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        source = "";
    }

    /// <summary>The currency as a card, or null when it is none.</summary>
    public IUpgradeableCurrency? asUpgradeableCurrency => currency as IUpgradeableCurrency;
}
