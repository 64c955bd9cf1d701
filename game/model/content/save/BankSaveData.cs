namespace Veltrane;

public class BankSaveData
{
    public BankService.CurrencyTypes rewardCurrencyType;

    /// <summary>Soft currency spent since the last claim.</summary>
    public double spendAmount;

    /// <summary>What the bank holds.</summary>
    public double amount;
    public int claimCount;

    /// <summary>The bank's offer has been reported to analytics.</summary>
    public bool hasUnlocked;
}
