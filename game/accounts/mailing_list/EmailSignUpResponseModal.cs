namespace UI.Modals;

[Unfinished("nothing tells what has become of the address")]
public class EmailSignUpResponseModal : Modal
{
    public void SetEmailStatus(string? status)
    {
    }

    public void SetReward(string currencyId, double amount, string source)
    {
    }
}
