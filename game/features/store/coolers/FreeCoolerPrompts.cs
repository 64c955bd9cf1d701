using Core;
using Core.Analytics;
using Core.Utils;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>A player who has just been given something is asked one favour: to allow reminders, or else to rate the game.</summary>
public static class FreeCoolerPrompts
{
    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    private static ScreenManager Screens => Container.Resolve<ScreenManager>();

    /// <summary>Asks, if a question is due, when the crate has been opened and no tutorial plays.</summary>
    public static void AskAfter(Modal? opening)
    {
        if (opening is null) return;
        var ratings = new RatingManager();
        if (NotificationPrePromptModal.ShouldPromptNotification())
        {
            opening.OnClose += () => Screens.AfterTutorial(PromptNotifications);
        }
        else if (ratings.ShouldPromptRating(verboseLogging: false))
        {
            opening.OnClose += () =>
            {
                // A tutorial may begin because of it.
                var bus = Container.Resolve<IActionManager>();
                bus.DispatchEventImmediate(bus.GetEvent<ShowRatingPromptEvent>());
                Screens.AfterTutorial(() => PromptRating(ratings));
            };
        }
    }

    private static void PromptNotifications()
    {
        AnalyticsMediator.Report(platform => platform.OnNotificationPrePromptShown());
        Screens.ShowModal<NotificationPrePromptModal>(forceToTopOfQueue: true);
    }

    private static void PromptRating(RatingManager ratings)
    {
        if (PexilRemoteConfig.Instance.GooglePlayInAppReview)
        {
            AnalyticsMediator.Report(platform => platform.OnGoingToRate());
            Screens.StartRoutine(ratings.RequestRating());
        }
        else
        {
            AppRatingModal.PromptForRating();
        }
        RatingPromptSaveData prompts = PlayerSaveState.Instance.Root.SharedSave.RatingPromptSaveData;
        prompts.PromptCount++;
        prompts.PreviousRatingPromptRequest = TimerUtil.Now;
    }
}
