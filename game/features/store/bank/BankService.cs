namespace Veltrane;

/// <summary>The bank fills as the player spends, and can be emptied for a price.</summary>
public class BankService : IService
{
    public enum CurrencyTypes
    {
        upgrade,
        hard,
    }

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
