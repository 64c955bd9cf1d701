/*
 * Expires promotions whose time is up, revives those that expired too soon, and gives some a last
 * chance. CheckForExpiredPromotions finds them, PromotionExpired sets onLastChance in the save
 * data, and TryShowingLastChance turns that flag into a dialog. The two steps are apart because
 * the screen may not allow a dialog at the moment of expiry; changes of screen or dialog and
 * pauses try again.
 */
using Core;
using Core.Analytics;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Veltrane.PromotionData;

namespace Services.StoreService;

// When the time is up, and the one last chance that may follow.
public partial class PromotionsManager
{
    /// <summary>Runs every frame.</summary>
    public void CheckForExpiredPromotions()
    {
        for (int i = 0; i < _promotions.Count; i++)
        {
            Promotion promotion = _promotions.GetAt(i).Value;
            // Nothing announces the conditions of these two: they have to be asked, for as long as the answer matters.
            if (promotion.Data.displayIcon is IconOptions.GlobalPromo or IconOptions.NewPlayerOffer && WhyNotTrigger(promotion) is null)
                promotion.condition.CheckConditions();
            // UsesTimer has to be asked, because the default duration of -1 would count as time
            // run out. An offer whose icon was never seen isn't expired here either.
            if (promotion is { Save: { hasShown: true, active: true }, UsesTimer: true, SecondsRemaining: <= 0 }) PromotionExpired(promotion);
            else if (promotion.ExpiredTooSoon) GoOn(promotion);
        }
    }

    public void PromotionExpired(Promotion promotion)
    {
        promotion.Save.active = false;
        promotion.Save.expired = true;
        OnChange?.Invoke();
        // Asked before onLastChance is set, since any promotion that bears the flag rules out a
        // further one.
        if (!DeservesLastChance(promotion)) return;
        promotion.Save.onLastChance = true;
        TryShowingLastChance();
    }

    /// <summary>How many seconds longer than its duration a last chance can come; 0 for the types that get none.</summary>
    public float GetPromotionLastChanceDuration(Promotion promotion) => ((ExtensionMultiplier(promotion.Data.displayIcon) ?? 1) - 1) * promotion.Data.duration;

    /// <summary>Opens the last chance that waits, if the player is in town. It comes only once.</summary>
    public void TryShowingLastChance()
    {
        if (_screenManager.CurrentScreen != GameScreen.Type.MainScreen || _screenManager.InBossBattle) return;
        if (_promotions.Values.FirstOrDefault(other => other.Save.onLastChance) is not { } promotion) return;
        if (!_screenManager.ModalReady<PromotionConfirmationModal>()) return;
        // Cleared before the dialog opens: OnModalChange leads back to this method, which could
        // otherwise open the same last chance twice.
        promotion.Save.onLastChance = false;
        DisplayPromotionPopup(promotion, lastChance: true);
        AnalyticsMediator.Report(platform => platform.OnPurchasePromotionOfferLastChance(
            promotion.StoreOfferData, promotion.Data.id, promotion.Data.duration, promotion.Save.uniqueId ?? ""));
    }

    /// <summary>
    /// shownTime stays as it is, so the countdown goes on from the first sight of the icon instead
    /// of starting over.
    /// </summary>
    private void GoOn(Promotion promotion)
    {
        (promotion.Save.active, promotion.Save.expired, promotion.Save.onLastChance) = (true, false, false);
        OnChange?.Invoke();
    }

    /// <summary>
    /// Null means that the type gets no last chance; GetPromotionLastChanceDuration reads it as 1,
    /// which yields 0 extra seconds.
    /// </summary>
    private static float? ExtensionMultiplier(IconOptions type) => type switch
    {
        IconOptions.SweetDeal => PexilRemoteConfig.Instance.PromotionExtensionMultiplierSweetDeal,
        IconOptions.DirtyDeal => PexilRemoteConfig.Instance.PromotionExtensionMultiplierDirtyDeal,
        IconOptions.EventDeal => PexilRemoteConfig.Instance.PromotionExtensionMultiplierEventDeal,
        IconOptions.SpecialOffer => PexilRemoteConfig.Instance.PromotionExtensionMultiplierSpecialOffer,
        IconOptions.GlobalPromo => PexilRemoteConfig.Instance.PromotionExtensionMultiplierGlobalPromo,
        IconOptions.NewPlayerOffer => PexilRemoteConfig.Instance.PromotionExtensionMultiplierNewPlayerOffer,
        _ => null,
    };

    /// <summary>
    /// The limit runs from the trigger, not from the first sight. With a duration of 3600 and a
    /// multiplier of 1.5 it is 5400 seconds: an offer first seen after 1000 seconds expires at 4600
    /// and qualifies, one first seen after 2000 expires at 5600 and doesn't.
    /// </summary>
    private bool DeservesLastChance(Promotion promotion)
    {
        PromotionData data = promotion.Data;
        if (promotion.IsUsedUp || !PexilRemoteConfig.Instance.PromotionExtensionsEnabled || ExtensionMultiplier(data.displayIcon) is null) return false;
        float sinceTrigger = TimerUtil.MillisecondsToSeconds(_timerService.timestampInMilliseconds - promotion.Save.startTime);
        return sinceTrigger <= data.duration + GetPromotionLastChanceDuration(promotion)
            && !_promotions.Values.Any(other => other.Save.onLastChance || TakesItsPlace(other))
            && (data.displayIcon != IconOptions.NewPlayerOffer || promotion.Save.hasShown);

        // Another offer of the same type in the same places makes the last chance needless.
        bool TakesItsPlace(Promotion other) =>
            other != promotion && other.Available && other.Data.displayIcon == data.displayIcon && other.Data.displayLocations == data.displayLocations;
    }
}
