using Core;
using Veltrane;

namespace UI;

/// <summary>What the remote configuration says about the airplane in one content. Times are in seconds.</summary>
/// <param name="Enabled">Whether it flies at all.</param>
/// <param name="Cooldown">From one flight to the next.</param>
/// <param name="MultiplierCooldown">From one offer of a video to the next.</param>
/// <param name="UntappedRetry">From a missed flight to the next.</param>
/// <param name="AdsEnabled">Whether videos are offered.</param>
/// <param name="AdMultiplier">What a video makes of the reward.</param>
/// <param name="RewardSeconds">How much income a tap pays.</param>
/// <param name="MinimumIncomeRate">The automated cash a second from which on it flies.</param>
/// <param name="UnlockStage">The first day with it, as players count.</param>
public sealed record AirplaneSettings(
    bool Enabled, double Cooldown, double MultiplierCooldown, double UntappedRetry, bool AdsEnabled, int AdMultiplier, int RewardSeconds,
    double MinimumIncomeRate, int UnlockStage)
{
    public static AirplaneSettings For(IContent? content, PexilRemoteConfig config) => content is IEventContent timed
        ? new(
            config.TimedRewardEventsEnabled, config.TimedRewardEventsCooldown, config.TimedRewardEventsMultiplierCooldown,
            config.TimedRewardEventsRetryCooldown, config.TimedRewardEventsAdsEnabled, config.TimedRewardEventsAdMultiplier,
            config.TimedRewardEventsRewardAmount,
            timed.eventContentInfo is { type: EventContentTypes.Weekend } ? config.TimedRewardWeekendEventsMinIncomePerS : config.TimedRewardMiniEventsMinIncomePerS,
            UnlockStage: 0)
        : new(
            config.TimedRewardMainGameEnabled, config.TimedRewardMainGameCooldown, config.TimedRewardMainGameMultiplierCooldown,
            config.TimedRewardMainGameRetryCooldown, config.TimedRewardMainGameAdsEnabled, config.TimedRewardMainGameAdMultiplier,
            config.TimedRewardMainGameRewardAmount, config.TimedRewardMainGameMinIncomePerS, config.TimedRewardMainGameUnlockDay);
}
