using Veltrane;

namespace Core.Auth;

/// <summary>Will ask a player without a connection to see to it.</summary>
public class ConnectionChecker : IService
{
    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
