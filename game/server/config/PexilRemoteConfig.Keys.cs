using UI;

namespace Core;

// Every key with its default. Live values may change while the game runs; fixed ones stay as first read.
public partial class PexilRemoteConfig
{
    private const bool Live = true;
    private const bool Fixed = false;

    // Time skips. What a player holds above the maximum is converted.
    public int TimeSkip1HourCurrencyMaximum => GetValue(Live, nameof(TimeSkip1HourCurrencyMaximum), 9);
    public int TimeSkip4HourCurrencyMaximum => GetValue(Live, nameof(TimeSkip4HourCurrencyMaximum), 9);
    public int TimeSkip24HourCurrencyMaximum => GetValue(Live, nameof(TimeSkip24HourCurrencyMaximum), 9);
    public bool TimeSkipMaxConversionProcessingEnabled => GetValue(Live, nameof(TimeSkipMaxConversionProcessingEnabled), true);
    public string TimeSkipExcessCurrencyConversionCurrencyId => GetValue(Live, nameof(TimeSkipExcessCurrencyConversionCurrencyId), "mg01_currency_soft");
    public int TimeSkip1HourCurrencyConversionValue => GetValue(Live, nameof(TimeSkip1HourCurrencyConversionValue), 100);
    public int TimeSkip4HourCurrencyConversionValue => GetValue(Live, nameof(TimeSkip4HourCurrencyConversionValue), 200);
    public int TimeSkip24HourCurrencyConversionValue => GetValue(Live, nameof(TimeSkip24HourCurrencyConversionValue), 500);

    /// <summary>All that differs between the time skips that players can hold. Any other has no maximum, so that none of it is converted.</summary>
    public static (int? Maximum, int? ConversionValue, CurrencyDisplayType Display) TermsOfTimeSkip(string currencyId) => currencyId switch
    {
        "shrd_currency_timeskip_1_hour" => (Instance.TimeSkip1HourCurrencyMaximum, Instance.TimeSkip1HourCurrencyConversionValue, CurrencyDisplayType.TimeSkip1HourCurrency),
        "shrd_currency_timeskip_4_hour" => (Instance.TimeSkip4HourCurrencyMaximum, Instance.TimeSkip4HourCurrencyConversionValue, CurrencyDisplayType.TimeSkip4HourCurrency),
        "shrd_currency_timeskip_24_hour" => (Instance.TimeSkip24HourCurrencyMaximum, Instance.TimeSkip24HourCurrencyConversionValue, CurrencyDisplayType.TimeSkip24HourCurrency),
        _ => (null, null, CurrencyDisplayType.TimeSkip1HourCurrency),
    };

    // Promotions: whether an expired one gets a last chance, and how much longer that takes than the promotion itself.
    public bool PromotionExtensionsEnabled => GetValue(Fixed, nameof(PromotionExtensionsEnabled), true);
    public float PromotionExtensionMultiplierSweetDeal => GetValue(Fixed, nameof(PromotionExtensionMultiplierSweetDeal), 2f);
    public float PromotionExtensionMultiplierDirtyDeal => GetValue(Fixed, nameof(PromotionExtensionMultiplierDirtyDeal), 2f);
    public float PromotionExtensionMultiplierEventDeal => GetValue(Fixed, nameof(PromotionExtensionMultiplierEventDeal), 2f);
    public float PromotionExtensionMultiplierSpecialOffer => GetValue(Fixed, nameof(PromotionExtensionMultiplierSpecialOffer), 2f);
    public float PromotionExtensionMultiplierGlobalPromo => GetValue(Fixed, nameof(PromotionExtensionMultiplierGlobalPromo), 2f);
    public float PromotionExtensionMultiplierNewPlayerOffer => GetValue(Fixed, nameof(PromotionExtensionMultiplierNewPlayerOffer), 2f);

    // Welcome back and offline earnings.
    public bool WelcomeBackBoostPremium3xEnabled => GetValue(Fixed, nameof(WelcomeBackBoostPremium3xEnabled), true);

    /// <summary>The least time away that earns the boost.</summary>
    public float WelcomeBackBoostMinimumSeconds => GetValue(Fixed, nameof(WelcomeBackBoostMinimumSeconds), 300f);
    public bool MaximumOfflineEarning => GetValue(Live, nameof(MaximumOfflineEarning), false);
    public double OfflineEarningTimeCapInHours => GetValue(Live, nameof(OfflineEarningTimeCapInHours), 24.0);

    // Advertising.
    public bool IronSourceShouldTrackNetworkStatus => GetValue(Fixed, nameof(IronSourceShouldTrackNetworkStatus), true);

    /// <summary>Seconds.</summary>
    public float IronSourceAdAvailabilityCheckInterval => GetValue(Fixed, nameof(IronSourceAdAvailabilityCheckInterval), 0.5f);

    /// <summary>Seconds.</summary>
    public int IronSourceAdReloadInterval => GetValue(Fixed, nameof(IronSourceAdReloadInterval), 2);
    public int IronSourceMaxConsecutiveAdReloadAttempts => GetValue(Fixed, nameof(IronSourceMaxConsecutiveAdReloadAttempts), 2);

    /// <summary>Seconds of rest after too many failed reloads.</summary>
    public int IronSourceAdReloadLockOutDelay => GetValue(Fixed, nameof(IronSourceAdReloadLockOutDelay), 60);

    /// <summary>Seconds.</summary>
    public float TimeUntilAdRetryShown => GetValue(Live, nameof(TimeUntilAdRetryShown), 8f);

    /// <summary>Whether a ticket can be spent in place of watching a video.</summary>
    public bool EnableAdTickets => GetValue(Live, nameof(EnableAdTickets), false);
    public bool RefreshAdsAfterUnBackgrounding => GetValue(Live, nameof(RefreshAdsAfterUnBackgrounding), true);

    // The bank.
    public bool BankUIEnabled => GetValue(Live, nameof(BankUIEnabled), true);
    public bool BankPurchasingEnabled => GetValue(Live, nameof(BankPurchasingEnabled), true);

    // The reward that crosses the map. Times in seconds.
    public double TimedRewardInitialShowDelay => GetValue(Live, nameof(TimedRewardInitialShowDelay), 60.0);
    public float TimedRewardSpeed => GetValue(Live, nameof(TimedRewardSpeed), 0.5f);
    public bool TimedRewardMainGameEnabled => GetValue(Live, nameof(TimedRewardMainGameEnabled), true);
    public double TimedRewardMainGameCooldown => GetValue(Live, nameof(TimedRewardMainGameCooldown), 300.0);

    /// <summary>Until it comes back when nobody tapped it.</summary>
    public double TimedRewardMainGameRetryCooldown => GetValue(Live, nameof(TimedRewardMainGameRetryCooldown), 60.0);

    /// <summary>Between two offers to multiply the reward.</summary>
    public double TimedRewardMainGameMultiplierCooldown => GetValue(Live, nameof(TimedRewardMainGameMultiplierCooldown), 1800.0);
    public bool TimedRewardMainGameAdsEnabled => GetValue(Live, nameof(TimedRewardMainGameAdsEnabled), true);
    public int TimedRewardMainGameAdMultiplier => GetValue(Live, nameof(TimedRewardMainGameAdMultiplier), 10);

    /// <summary>Pays this many seconds of income.</summary>
    public int TimedRewardMainGameRewardAmount => GetValue(Live, nameof(TimedRewardMainGameRewardAmount), 60);

    /// <summary>Below this income of the automated businesses nothing comes.</summary>
    public int TimedRewardMainGameMinIncomePerS => GetValue(Live, nameof(TimedRewardMainGameMinIncomePerS), 1000);

    /// <summary>Pays the earnings of a whole cooldown, times the reward amount.</summary>
    public bool TimedRewardLimitedByGeneratorSpeed => GetValue(Live, nameof(TimedRewardLimitedByGeneratorSpeed), false);
    public int TimedRewardMainGameUnlockDay => GetValue(Live, nameof(TimedRewardMainGameUnlockDay), 6);
    public bool TimedRewardEventsEnabled => GetValue(Live, nameof(TimedRewardEventsEnabled), true);
    public double TimedRewardEventsCooldown => GetValue(Live, nameof(TimedRewardEventsCooldown), 300.0);

    /// <summary>Between two offers to multiply the reward.</summary>
    public double TimedRewardEventsMultiplierCooldown => GetValue(Live, nameof(TimedRewardEventsMultiplierCooldown), 1800.0);

    /// <summary>Until it comes back when nobody tapped it.</summary>
    public double TimedRewardEventsRetryCooldown => GetValue(Live, nameof(TimedRewardEventsRetryCooldown), 60.0);
    public bool TimedRewardEventsAdsEnabled => GetValue(Live, nameof(TimedRewardEventsAdsEnabled), true);
    public int TimedRewardEventsAdMultiplier => GetValue(Live, nameof(TimedRewardEventsAdMultiplier), 10);

    /// <summary>Pays this many seconds of income.</summary>
    public int TimedRewardEventsRewardAmount => GetValue(Live, nameof(TimedRewardEventsRewardAmount), 60);
    public int TimedRewardWeekendEventsMinIncomePerS => GetValue(Live, nameof(TimedRewardWeekendEventsMinIncomePerS), 1000);
    public int TimedRewardMiniEventsMinIncomePerS => GetValue(Live, nameof(TimedRewardMiniEventsMinIncomePerS), 1000);

    // Events and their leaderboards.
    /// <summary>From this stage number events can be played.</summary>
    public int EventUnlockStage => GetValue(Live, nameof(EventUnlockStage), 5);

    /// <summary>From this stage number they are announced.</summary>
    public int EventNotificationStage => GetValue(Live, nameof(EventNotificationStage), 4);

    /// <summary>Entering an event first shows its introduction until that has been seen.</summary>
    public bool EventPunchThruEnabled => GetValue(Live, nameof(EventPunchThruEnabled), false);
    public bool DisableEventPopUpModal => GetValue(Live, nameof(DisableEventPopUpModal), false);

    /// <summary>An ended event with nothing left to claim is cleared.</summary>
    public bool ResetEventWhenBadStateDetected => GetValue(Live, nameof(ResetEventWhenBadStateDetected), true);

    /// <summary>The group of players that this one gets events with.</summary>
    public string EventSegment => GetValue(Fixed, nameof(EventSegment), "");
    public bool EventLeaderboardJoinEnabled => GetValue(Live, nameof(EventLeaderboardJoinEnabled), false);
    public bool EventLeaderboardUIEnabled => GetValue(Live, nameof(EventLeaderboardUIEnabled), false);
    public bool EventLeaderboardSyncEnabled => GetValue(Live, nameof(EventLeaderboardSyncEnabled), true);

    /// <summary>Seconds.</summary>
    public int EventLeaderboardRefreshInterval => GetValue(Live, nameof(EventLeaderboardRefreshInterval), 5);
    public bool EventLeaderboardPushOnQuit => GetValue(Live, nameof(EventLeaderboardPushOnQuit), false);
    public bool EventLeaderboardPushOnLoseFocus => GetValue(Live, nameof(EventLeaderboardPushOnLoseFocus), false);

    /// <summary>Milliseconds.</summary>
    public int EventLeaderboardNetworkRetryDelay => GetValue(Live, nameof(EventLeaderboardNetworkRetryDelay), 9000);
    public bool ShowEventLeaderboardRewardsButton => GetValue(Live, nameof(ShowEventLeaderboardRewardsButton), false);
    public bool MilestoneReset => GetValue(Live, nameof(MilestoneReset), true);

    // Offer wall.
    public bool OfferwallForceHide => GetValue(Live, nameof(OfferwallForceHide), false);
    public bool OfferwallShowToPurchasers => GetValue(Live, nameof(OfferwallShowToPurchasers), false);
    public bool OfferwallShowToNonPurchasers => GetValue(Live, nameof(OfferwallShowToNonPurchasers), true);
    public int OfferwallLevel => GetValue(Live, nameof(OfferwallLevel), 6);

    /// <summary>How long a buyer is left alone.</summary>
    public int OfferwallDaysSinceLastPurchase => GetValue(Live, nameof(OfferwallDaysSinceLastPurchase), 7);

    /// <summary>Seconds.</summary>
    public float OfferwallHideAfterClick => GetValue(Live, nameof(OfferwallHideAfterClick), 0f);

    /// <summary>Seconds.</summary>
    public float OfferwallHideAfterShowOnMap => GetValue(Live, nameof(OfferwallHideAfterShowOnMap), 180f);
    public float OfferwallSecondsToShowAfterHiding => GetValue(Live, nameof(OfferwallSecondsToShowAfterHiding), 86400f);

    /// <summary>Seconds.</summary>
    public float OfferwallUpdateInterval => GetValue(Live, nameof(OfferwallUpdateInterval), 1f);

    // News.
    /// <summary>Seconds.</summary>
    public int NewsFeatureUpdateInterval => GetValue(Live, nameof(NewsFeatureUpdateInterval), 1);
    public bool NewsFeatureForceHideOnMap => GetValue(Live, nameof(NewsFeatureForceHideOnMap), false);
    public bool NewsFeatureForceShowOnMap => GetValue(Live, nameof(NewsFeatureForceShowOnMap), false);
    public bool NewsFeatureKillSwitch => GetValue(Live, nameof(NewsFeatureKillSwitch), false);
    public int NewsFeatureLevel => GetValue(Live, nameof(NewsFeatureLevel), 5);

    // Coupon sale (the server's configuration decides it).
    public int CouponSaleLevel => GetValue(Live, nameof(CouponSaleLevel), 10);
    public string CouponSaleStartDateTime => GetValue(Live, nameof(CouponSaleStartDateTime), "");
    public string CouponSaleEndDateTime => GetValue(Live, nameof(CouponSaleEndDateTime), "");
    public int CouponSaleUpdateInterval => GetValue(Live, nameof(CouponSaleUpdateInterval), 1);

    // Season pass.
    /// <summary>The introduction keeps the picture of its host rather than that of the reward.</summary>
    public bool ForceShowHostInGamePassIntro => GetValue(Live, nameof(ForceShowHostInGamePassIntro), true);
    public int GamePassAvailabilityCheckDelayInSeconds => GetValue(Live, nameof(GamePassAvailabilityCheckDelayInSeconds), 10);
    public float GamePassSaveRequestDelayInSeconds => GetValue(Live, nameof(GamePassSaveRequestDelayInSeconds), 10f);
    public bool GamePassSaveAlwaysCritical => GetValue(Live, nameof(GamePassSaveAlwaysCritical), false);

    // E-mail sign-up.
    public bool EmailColModalEnabled => GetValue(Live, "emailColModal_Enabled", false);
    public int EmailColModalLifetimeReshowMax => GetValue(Live, "emailColModal_LifetimeReshowMax", 3);

    /// <summary>Stage number.</summary>
    public int EmailColModalMinLevelReq => GetValue(Live, "emailColModal_MinLevelReq", 7);
    public int EmailColModalMinSessionsReq => GetValue(Live, "emailColModal_MinSessionsReq", 50);
    public int EmailColModalReshowSnoozeInDays => GetValue(Live, "emailColModal_ReshowSnoozeInDays", 7);

    /// <summary>Premium currency for signing up.</summary>
    public int EmailColModalRewardValue => GetValue(Live, "emailColModal_RewardValue", 25);

    // Notifications.
    public int NotificationPrePromptStage => GetValue(Live, nameof(NotificationPrePromptStage), 4);

    /// <summary>For trying out: minutes count as days.</summary>
    public bool FastDelayNotificationPromptMode => GetValue(Live, nameof(FastDelayNotificationPromptMode), false);

    /// <summary>For trying out: short delays.</summary>
    public bool FastLapsedNotificationMode => GetValue(Live, nameof(FastLapsedNotificationMode), false);

    /// <summary>For trying out: short delays.</summary>
    public bool FastRepeaterNotificationMode => GetValue(Live, nameof(FastRepeaterNotificationMode), false);

    /// <summary>Push topics are subscribed to also when that is not due.</summary>
    public bool FcmForceSubscribe => GetValue(Fixed, nameof(FcmForceSubscribe), true);

    // Analytics, attribution and crash reports.
    public string CustomSegmentName => GetValue(Live, nameof(CustomSegmentName), "");

    /// <summary>Sent with every request to the game server.</summary>
    public string VersionMatrixTestVariant => GetValue(Live, nameof(VersionMatrixTestVariant), "");

    /// <summary>Ad revenue for each dollar of install cost that is worth an event.</summary>
    public double RoasTarget => GetValue(Live, nameof(RoasTarget), 0.0085);
    public bool SendAdViewRevenueToBranch => GetValue(Live, nameof(SendAdViewRevenueToBranch), false);
    public bool AppsflyerAdImpressionRevenueEnabled => GetValue(Live, "appsflyer_ad_impression_revenue_enabled", true);
    public bool AppsflyerAdRevenueConnectorSdkEnabled => GetValue(Live, "appsflyer_ad_revenue_connector_sdk_enabled", false);
    public bool FallbackFirebaseIapEvent => GetValue(Live, "FALLBACK_FIREBASE_IAP_EVENT_" + App.Device.Platform.ToUpperInvariant(), false);
    public bool ManuallySubmitFacebookPurchases => GetValue(Live, nameof(ManuallySubmitFacebookPurchases), false);
    public bool SendSkipPlotPointAnalytics => GetValue(Live, nameof(SendSkipPlotPointAnalytics), false);
    public bool SendSkipGachaAnalytics => GetValue(Live, nameof(SendSkipGachaAnalytics), false);
    public bool ATTPromptEnabled => GetValue(Live, nameof(ATTPromptEnabled), true);

    /// <summary>Which crash reporter hears of errors.</summary>
    public int ExceptionsReportingProvider => GetValue(Live, nameof(ExceptionsReportingProvider), 1);
    public float BacktraceSamplingRate => GetValue(Live, nameof(BacktraceSamplingRate), 0.25f);

    // The offer for new players. Its condition reads these by the names that its record gives.
    public bool NewPlayerOfferActive => GetValue(Live, nameof(NewPlayerOfferActive), false);
    public int NewPlayerOfferLevel => GetValue(Live, nameof(NewPlayerOfferLevel), 6);
    public int NewPlayerOfferDays => GetValue(Live, nameof(NewPlayerOfferDays), 3);
    public bool NewPlayerOfferKillSwitch => GetValue(Live, nameof(NewPlayerOfferKillSwitch), false);

    // Store, settings and account.
    /// <summary>Asks for a rating through the platform's own dialog rather than the game's.</summary>
    public bool GooglePlayInAppReview => GetValue(Fixed, nameof(GooglePlayInAppReview), true);
    public bool ForceTimedCrateOpen => GetValue(Live, nameof(ForceTimedCrateOpen), false);

    /// <summary>For trying out: the offer repeats after a minute, not a day.</summary>
    public bool NewPlayerOfferFastRetriggerTest => GetValue(Live, nameof(NewPlayerOfferFastRetriggerTest), false);
    public bool InGameCrossPromoKillSwitch => GetValue(Live, nameof(InGameCrossPromoKillSwitch), false);

    /// <summary>Stage index.</summary>
    public int InGameCrossPromoLevel => GetValue(Live, nameof(InGameCrossPromoLevel), 5);
    public bool HideDeleteAccountButton => GetValue(Live, nameof(HideDeleteAccountButton), false);
    public int ChangeNamePaidCost => GetValue(Live, nameof(ChangeNamePaidCost), 50);
    public bool ChangeNameEnableStrictMode => GetValue(Live, nameof(ChangeNameEnableStrictMode), false);

    /// <summary>For trying out: every answer of the game server asks for an update.</summary>
    public bool TestUpdateClientDialogOnStartup => GetValue(Live, nameof(TestUpdateClientDialogOnStartup), false);

    // Progress, trades and tutorials.
    /// <summary>The highest stage that can be reached; -1 leaves it to the content.</summary>
    public int MaxStageIndex => GetValue(Live, nameof(MaxStageIndex), 66);

    /// <summary>For trying out: trades come every few seconds.</summary>
    public bool FastTradeMode => GetValue(Live, nameof(FastTradeMode), false);

    /// <summary>How long a player may be stuck.</summary>
    public float NudgeShowAfterSeconds => GetValue(Live, nameof(NudgeShowAfterSeconds), 60f);

    /// <summary>Seconds.</summary>
    public float SmartActionIndicatorRefreshTime => GetValue(Live, nameof(SmartActionIndicatorRefreshTime), 1f);
    public bool ForceShowHiddenFTUEArrows => GetValue(Live, nameof(ForceShowHiddenFTUEArrows), false);

    // Switches of the tagged log.
    public bool LogLoadingActivity => GetValue(Live, nameof(LogLoadingActivity), false);
    public bool LogGPGSFirebaseAuthOnProd => GetValue(Live, nameof(LogGPGSFirebaseAuthOnProd), false);
    public bool LogDeepLinkActivity => GetValue(Live, nameof(LogDeepLinkActivity), false);
    public bool LogVezodorediActivity => GetValue(Live, nameof(LogVezodorediActivity), false);
    public bool LogConnectionCheckerActivity => GetValue(Live, nameof(LogConnectionCheckerActivity), false);
    public bool LogHelpShiftActivity => GetValue(Live, nameof(LogHelpShiftActivity), false);
    public bool LogRequestStability => GetValue(Live, nameof(LogRequestStability), false);
    public bool LogAdActivity => GetValue(Live, nameof(LogAdActivity), false);
    public bool LogAdDebugging => GetValue(Live, nameof(LogAdDebugging), false);
}
