namespace Veltrane;

/// <summary>
/// All moments in the save that something still follows from. They were noted by the clock of then: when the device's clock
/// is set to another time they go with it, and all goes on where it was. Nothing is lost, and nothing is paid for the time in
/// between. What has begun in the future all the same begins now. What runs out by the calendar, as events and passes do,
/// follows the calendar: it isn't here.
/// </summary>
public static class SavedTimes
{
    /// <summary>No wait in the game is this long.</summary>
    public const long DayInMs = 86_400_000;

    /// <summary>For a save that was just loaded. Gives the milliseconds by which the clock is behind its last stamp.</summary>
    public static long TakeUp(PlayerSaveRoot root)
    {
        long now = TimerUtil.NowMs;
        long[] stamps = [root.MainSave.ContentSavedData.timeModified, root.EventSave.ContentSavedData.timeModified];
        long behind = stamps.Where(stamp => TimerUtil.IsDate(stamp)).Select(stamp => stamp - now).Append(0).Max();
        Move(root, -behind);
        return behind;
    }

    /// <param name="milliseconds">By how much the clock was set forward; negative when it was set back.</param>
    public static void Move(PlayerSaveRoot root, long milliseconds)
    {
        var clock = new Setting(TimerUtil.NowMs, milliseconds);
        clock.Began(ref root.MainSave.ContentSavedData.timeModified);
        clock.Began(ref root.EventSave.ContentSavedData.timeModified);
        MoveBranch(root.MainSave, clock);
        MoveBranch(root.EventSave, clock);
        MoveQuestions(root, clock);
    }

    private static void MoveBranch(BaseSaveData branch, Setting clock)
    {
        foreach (GeneratorSavedData shop in branch.GeneratorLookup.Values)
        {
            clock.Began(ref shop.startProducingTime);
            clock.Began(ref shop.collectReadyTime);
        }
        foreach (CollectorEntitySavedData collector in branch.CollectorLookup.Values) clock.Began(ref collector._timeStarted);
        foreach (TimedRewardSavedData reward in branch.TimedRewardLookup.Values) clock.Began(ref reward.startTimestampMs);
        foreach (TimedCurrencySetSavedData shelf in branch.TimedCurrencySetLookup.Values) clock.Began(ref shelf.StartTimedInMs);
        foreach (TimedBoostSavedData boost in branch.TimedBoostLookup.Values) clock.Ends(ref boost.endTimestampMs);
        foreach (PromotionSaveData promotion in branch.Promotions.Values)
        {
            clock.Began(ref promotion.lastPopupTime);
            // One that ran out while the clock was ahead is offered again for what its own moments leave of it.
            if (promotion.expired && promotion.shownTime <= clock.Now) continue;
            clock.Began(ref promotion.startTime);
            clock.Began(ref promotion.shownTime);
        }
        clock.Began(ref branch.InteractiveRewardSaveData.startTimestampMs);
        clock.Began(ref branch.InteractiveRewardSaveData.multiplierTimestampMs);
        clock.Ends(ref branch.TradeSaveData.tradeActiveTime);
        if (branch.OfferwallSaveData is { } offerWall)
        {
            clock.Began(ref offerWall.offerwallLastShownTime);
            clock.Began(ref offerWall.lastPurchaseTime);
        }
        if (branch.CouponSaleSaveData is { } sale)
        {
            clock.Began(ref sale.couponIntroLastShownDate);
            clock.Began(ref sale.couponLastBoughtDate);
        }
        if (branch.GamePassPassiveNotificationSaveData is { } reminders) clock.Began(ref reminders.LevelReminderLastShown);
        if (branch.CurrentStage is not { } stage) return;
        clock.Began(ref stage.StageStartTime);
        clock.Began(ref stage.AscensionReadyTime);
        foreach (GoalSequenceSavedData slot in stage.goalSequenceSavedData.OfType<GoalSequenceSavedData>())
        {
            clock.Began(ref slot.OfferTime);
            clock.Began(ref slot.EarnTime);
        }
    }

    /// <summary>When the player was last asked for something, and from when on the analytics count.</summary>
    private static void MoveQuestions(PlayerSaveRoot root, Setting clock)
    {
        clock.Began(ref root.SharedSave.RatingPromptSaveData.PreviousRatingPromptRequest);
        if (root.SharedSave.NotificationPromptSaveData is { } notifications)
        {
            double rest = notifications.NextPromptDate - notifications.PreviousNotificationPromptRequest;
            clock.Began(ref notifications.PreviousNotificationPromptRequest);
            if (notifications.NextPromptDate > 0) notifications.NextPromptDate = notifications.PreviousNotificationPromptRequest + rest;
        }
        if (root.SharedSave.AnalyticsSavedData is not { } player) return;
        clock.Began(ref player.firstPurchaseTime);
        clock.Began(ref player.lastPurchaseTime);
        clock.Began(ref player.installTimestamp);
        clock.Began(ref player.levelTimeStart);
        clock.Began(ref player.eventStartTime);
        clock.Began(ref player.eventMilestoneStartTime);
    }

    /// <summary>The new time, and how far it is from the old one, in milliseconds. Moments that were never noted are 0, and stay so.</summary>
    private readonly record struct Setting(long Now, long By)
    {
        private const double MsInSeconds = 0.001;

        public void Began(ref long moment)
        {
            if (moment > 0) moment = Math.Min(moment + By, Now);
        }

        public void Began(ref double seconds)
        {
            if (seconds > 0) seconds = Math.Min(seconds + By * MsInSeconds, Now * MsInSeconds);
        }

        /// <summary>An end that lies further ahead than any wait is long belongs to what began in the future: it is over.</summary>
        public void Ends(ref long moment)
        {
            if (moment <= 0) return;
            moment += By;
            if (moment > Now + DayInMs) moment = Now;
        }

        public void Ends(ref double seconds)
        {
            var moment = (long)(seconds / MsInSeconds);
            Ends(ref moment);
            if (seconds > 0) seconds = moment * MsInSeconds;
        }
    }
}
