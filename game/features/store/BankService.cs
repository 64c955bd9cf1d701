namespace Veltrane;

/// <summary>The bank fills as the player spends, and can be emptied for a price.</summary>
public class BankService
{
    public enum CurrencyTypes
    {
        upgrade,
        hard,
    }
}
