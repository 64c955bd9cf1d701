using Veltrane;

namespace Server;

/// <summary>A card in the store whose time the server gives relative to its answer.</summary>
public class TimedCardDataObject
{
    public string? cardId;
    public int nPurchased;
    public bool seenInStore;

    /// <summary>In milliseconds.</summary>
    public long timeLeft;

    /// <summary>In seconds since 1970.</summary>
    public double expiryTimeEpoch;

    public void Initialize() => expiryTimeEpoch = TimerUtil.Now + (timeLeft / 1000);
}
