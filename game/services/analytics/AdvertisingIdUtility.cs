using Platform.AdvertisingIds;
using Services;

namespace Core.Analytics;

public static class AdvertisingIdUtility
{
    /// <summary>Calls back at once with the device's advertising id, or with the reason why it can't be read.</summary>
    public static void RequestAdvertisingId(Action<string?, string?> callback)
    {
        string id;
        try
        {
            id = ProcessState.Of<State>().AdvertisingId.Read();
        }
        catch (Exception exception)
        {
            callback(null, "Exception while accessing AdvertisingIdClient: " + exception.Message);
            return;
        }
        callback(id, null);
    }

    private sealed class State
    {
        public readonly AdvertisingId AdvertisingId = new(StandIns.Surroundings);
    }
}
