namespace Services;

public interface ISocial
{
    int GetCurrentFriendCount();

    /// <summary>The number of friends that count for the friend bonus.</summary>
    int GetCurrentBonusFriendCount();
}
