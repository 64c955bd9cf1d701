namespace UI;

/// <summary>Announces above the footer what the bank has taken in. There is no bank yet, and nothing to announce.</summary>
[Unfinished("nothing is announced")]
public class FooterBankDisplay : Component
{
    /// <summary>Whether it shows an award now.</summary>
    public bool IsActive => false;

    public void AddAmount(double startingAmount, double deltaAmount)
    {
    }
}
