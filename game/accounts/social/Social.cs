using Core;
using Veltrane;

namespace Services;

/// <summary>The player's friends. Nobody can have any yet.</summary>
[Unfinished("profile and friends")]
public class Social(EntityStats entityStats) : ISocial, IService
{
    protected readonly EntityStats _entityStats = entityStats;

    public int GetCurrentFriendCount() => 0;

    public int GetCurrentBonusFriendCount() => 0;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
