using Core;
using Core.Analytics;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Shows what the event pays, with a tip on how to play it.</summary>
public abstract class StartEventModalBase : RunningEventModal
{
    [Authored]
    private Label eventDescription = null!;

    public override void OnEnterButtonClicked()
    {
        Close();
        if (NotificationPrePromptModal.ShouldPromptNotification())
        {
            AnalyticsMediator.Report(platform => platform.OnNotificationPrePromptShown());
            _screenManager.ShowModal<NotificationPrePromptModal>(forceToTopOfQueue: true);
        }
        else
        {
            DependencyContainer.Resolve<PromotionsManager>().FireStoredGlobalPromos();
        }
    }

    protected override void Fill()
    {
        base.Fill();
        try
        {
            EventProTips tips = BakedData.Instance?.EventProTips ?? throw new NullReferenceException("Event Pro Tips were null!");
            if (CurrentEvent is { } item) eventDescription.Text = Translator.Phrase(tips.TipFor(item.Id).ToString());
        }
        catch (Exception mistake)
        {
            // Thrown on, it would leave the dialog waiting unseen in its queue.
            Debug.LogException(mistake);
        }
    }
}
