namespace Core;

public class SocialFriendContentData
{
    public int Stage;
    public double GameCurrency;

    /// <summary>Earned a second when the server last saw the friend.</summary>
    public double GameCurrencyRate;
}
