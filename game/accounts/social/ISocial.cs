namespace Services;

public interface ISocial
{
    /// <summary>The number of friends that count for the friend bonus.</summary>
    int GetCurrentBonusFriendCount();
}
