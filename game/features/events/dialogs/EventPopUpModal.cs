/*
 * Initialize takes the calendar's current event, looks up one milestone reward and shows it if it
 * bears the event tag; otherwise it marks the event as seen and closes. Two routines then run
 * while the dialog is active: one waits for the background picture, the other closes the dialog
 * when the event ends or is cancelled. Both ways of finishing, by the button or for lack of a
 * prize, save the event's id through MarkAsSeen.
 */
using System.Collections;
using Core.Analytics;
using Features.Cards;
using Localization;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>
/// Tells once of a running event's great prize, and goes with the event. Where it has none that only events pay, the dialog closes before
/// it is seen.
/// </summary>
public class EventPopUpModal : Modal
{
    /// <summary>
    /// Counted from zero, so this is the tenth milestone.
    /// </summary>
    private const int FeaturedMilestone = 9;
    private const string EventRewardTag = "shrd_event_reward_tag";

    [Authored]
    private RewardCardCharacter _rewardCard = null!;

    [Authored]
    private AddressableImage _rewardImage = null!;

    [Authored]
    private Label _milestoneText = null!;

    [Authored]
    private Button _confirmButton = null!;

    [Authored]
    private Picture _largeModalImage = null!;

    private IEventCalendarItem? _event;

    public override Button? PositiveButton => _confirmButton;

    public override void Initialize()
    {
        base.Initialize();
        _confirmButton.Clicked.Add(OnConfirmButton);
        _event = DependencyContainer.Resolve<IEventCalendar>().CurrentEventCalendarItem;
        if (FeaturedReward() is not { } prize || !prize.ContainsTagOrRarity(EventRewardTag))
        {
            // Marked even though nothing was shown, so the saved id is the same as after a
            // confirmed dialog.
            MarkAsSeen();
            Close();
            return;
        }

        ICurrencyVisualData looks = prize.GetVisuals()!;
        _milestoneText.Text = Translator.PhraseVar("eventpopup_body", looks.CurrencyName, _event!.LocalizedTitle);
        bool isCharacter = prize.currencyData.CurrencyType == CurrencyType.CardCharacter;
        _rewardCard.Object.SetActive(isCharacter);
        // The card is set up only for a character; the large picture below is set for every kind
        // of prize.
        if (isCharacter) _rewardCard.Initialize(prize, unlocked: true, amount: 1, forceMainTheme: true, forceHideNewBadge: true);
        _rewardImage.ShowSprite(looks.IconLarge);
    }

    public void OnConfirmButton()
    {
        MarkAsSeen();
        if (_event is { } item) AnalyticsMediator.Report(platform => platform.OnEventPopUpClosed(item.Id));
        Close();
    }

    protected override void OnStarted() => FollowTheEvent();

    // Another dialog that came on top has ended what was under way.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Before Initialize there is no event yet, and CloseWithTheEvent would close the dialog at
        // once.
        if (_event is not null) FollowTheEvent();
    }

    private ICurrency? FeaturedReward()
    {
        // Another kind of calendar item has no rewards to read here, and so counts as having no
        // prize.
        MilestoneReward[] rewards = (_event as EventCalendarItem)?.MilestoneRewards ?? [];
        // With 12 rewards the one at index 9 is taken, with 4 the one at index 0, and with none
        // the result is null, which makes Initialize close the dialog.
        return (rewards.ElementAtOrDefault(FeaturedMilestone) ?? rewards.FirstOrDefault()) is { } reward
            ? DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(reward.currencyId, silentFailure: true)
            : null;
    }

    private void MarkAsSeen()
    {
        if (_event is { } item) PlayerSaveState.Instance.Root.SharedSave.LastSeenEventPopUpID = item.Id;
    }

    private void FollowTheEvent()
    {
        StartRoutine(ShowBackground());
        StartRoutine(CloseWithTheEvent());
    }

    /// <summary>
    /// Looks once a second, so the dialog may outlast the event by up to about a second.
    /// </summary>
    private IEnumerator CloseWithTheEvent()
    {
        while (_event is { SecondsUntilEnd: > 0, Cancelled: false }) yield return new WaitSeconds(1);
        Close();
    }

    /// <summary>The dialog opens as the game starts, when the picture may still be on its way.</summary>
    private IEnumerator ShowBackground()
    {
        while (_event is { PopUpBGImageTexture: null }) yield return null;
        // Without an event the wait ends at once and the authored picture stays.
        _largeModalImage.ShowIfAny(_event?.PopUpBGImageTexture);
    }
}
