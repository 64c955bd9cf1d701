namespace Platform.Ads;

/// <summary>The service that the device's ads come through. It may start only when the player's consent allows it.</summary>
public sealed class MobileAds
{
    public bool IsStarted { get; private set; }

    public void Start() => IsStarted = true;
}
