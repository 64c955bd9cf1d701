using Core;
using Veltrane;

namespace Vuxo.Audio;

// Silence for rewarded videos, and a new start on another sound device.
public static partial class Sounds
{
    /// <summary>Called when the game loads its services, also when it was never told to stop before.</summary>
    public static void StartListeningToEvents()
    {
        StopListeningToEvents();
        var bus = PexilLoader.Instance.DependencyContainer!.Resolve<IActionManager>();
        Action<bool> refresh = RefreshMuteState;
        Mixer.DeviceChanged += refresh;
        Current.Listening =
        [
            bus.SubscribeEventListener<RewardedVideoOpenedEvent>(_ => SetMuted(true)),
            bus.SubscribeEventListener<RewardedVideoWatchedEvent>(_ => SetMuted(false)),
            bus.SubscribeEventListener<RewardedVideoShowFailedEvent>(_ => SetMuted(false)),
            bus.SubscribeEventListener<RewardedVideoClosedEvent>(_ => SetMuted(false)),
            () => Mixer.DeviceChanged -= refresh,
        ];
    }

    public static void StopListeningToEvents()
    {
        foreach (Action stop in Current.Listening) stop();
        Current.Listening = [];
    }

    private static void SetMuted(bool muted)
    {
        Current.IsMuted = muted;
        foreach (PooledAudioSource source in Current.ActiveSources.Concat(Current.PooledSources).Append(Current.MusicSource!))
        {
            if (muted) source.Mute();
            else source.Unmute();
        }
    }
}
