namespace Veltrane;

/// <summary>A collector's place in the save. The field names are the save's keys.</summary>
public abstract class BaseCollectorEntitySavedData : IBaseCollectorEntitySavedData
{
    public bool _isPurchased;

    /// <summary>When the current cycle began, in milliseconds since 1970.</summary>
    public long _timeStarted;

    public bool isPurchased => _isPurchased;

    public long timeStarted => _timeStarted;

    public void Buy(int unitsToIncrease) => _isPurchased = true;

    public void BeginProduction(long timestamp) => _timeStarted = timestamp;

    public void Reset()
    {
        _isPurchased = false;
        _timeStarted = 0;
    }
}
