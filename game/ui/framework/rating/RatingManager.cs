using System.Collections;
using Core.Analytics;
using Platform.Review;
using Services;
using Veltrane;

namespace Core.Utils;

/// <summary>Knows when a player who keeps coming back may be asked for a rating, and lets the store ask.</summary>
public class RatingManager
{
    private const int FewestDaysBetween = 90, MostDaysBetween = 119, FirstStageIndexToAskAgain = 10;

    private readonly EntityStats _entityStats = PexilLoader.Instance.DependencyContainer!.Resolve<EntityStats>();
    private readonly IReviewService _reviewManager = new LocalReview(StandIns.Surroundings);

    /// <summary>The very first call is never due: it notes that the player has opened a free crate.</summary>
    public bool ShouldPromptRating(bool verboseLogging)
    {
        string? refusal = Refusal(PlayerSaveState.Instance.Root.SharedSave.RatingPromptSaveData);
        if (verboseLogging) Debug.Log("[Rating] " + (refusal ?? "The prompt is due"));
        return refusal is null;
    }

    public IEnumerator RequestRating()
    {
        Task<string> request = PlatformWork.Run("review", _reviewManager.RequestReviewFlow);
        yield return Finish(request);
        if (request.IsCompletedSuccessfully) yield return LaunchReviewFlow(request.GetAwaiter().GetResult());
    }

    private static IEnumerator Finish(Task step)
    {
        while (!step.IsCompleted) yield return null;
        if (step.Exception is { } failure) Debug.LogError($"Google Play Review Error: {failure.GetBaseException().GetType().Name}");
    }

    private IEnumerator LaunchReviewFlow(string token) => Finish(_reviewManager.LaunchReviewFlow(token));

    private string? Refusal(RatingPromptSaveData history)
    {
        if (_entityStats.IsInEvent) return "The player is in an event";
        if (!history.FirstCoolerOpened)
        {
            history.FirstCoolerOpened = true;
            return "It is the first crate";
        }
        if (PexilInstallAnalytics.Instance.DeviceSessionID <= 1) return "It is the first session";
        if (history.PromptCount == 0) return null;

        if (history.DaysBetweenRePrompts == 0) history.DaysBetweenRePrompts = Chance.Range(FewestDaysBetween, MostDaysBetween + 1);
        if (TimerUtil.Now - history.PreviousRatingPromptRequest < TimeSpan.FromDays(history.DaysBetweenRePrompts).TotalSeconds)
            return "The last prompt is too recent";
        if (_entityStats.CurrentStageIndex < FirstStageIndexToAskAgain) return "The player hasn't come far enough to be asked again";
        return _entityStats.CurrentStageIndex == _entityStats.MaxStageIndex ? "The player is on the last stage" : null;
    }
}
