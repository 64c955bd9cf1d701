namespace Veltrane;

/// <summary>The player has come to know or to own a currency.</summary>
public abstract class CurrencyReachedEvent : CurrencyEvent
{
    public string source { get; set; } = "";

    /// <summary>The currency as a card, or null when it is none.</summary>
    public IUpgradeableCurrency? asUpgradeableCurrency => currency as IUpgradeableCurrency;

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        source = "";
    }
}
