namespace Veltrane;

/// <summary>The bank fills as the player spends, and can be emptied for a price.</summary>
[Unfinished("the bank neither fills nor pays")]
public class BankService : IService
{
    public enum CurrencyTypes
    {
        upgrade,
        hard,
    }

    /// <summary>The bank grew: told what it held before, and by how much.</summary>
    public Action<double, double>? OnBankAwarded;

    public bool BankEnabled => false;

    public void ClaimBank()
    {
    }

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
