using Core;
using Localization;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells about somebody whose card the player hasn't found yet: what they do, and how to get it.</summary>
public class CharacterInfoLockedModal : CardPortraitModal
{
    [Authored]
    private Label _unlockMessageDisplay = null!;

    [Authored]
    private Label _modifierNameDisplay = null!;

    [Authored]
    private Picture _modifierIconDisplay = null!;

    [Authored]
    private Button _confirmButton = null!;

    [Authored]
    private Label _confirmButtonText = null!;

    /// <summary>Stands in the button's place when there is nothing to do.</summary>
    [Authored]
    private Label _disabledButtonText = null!;

    [Authored]
    private List<Label> _stats = [];

    private IUpgradeableCurrency _character = null!;
    private ISharedContentData _sharedContent = null!;
    private bool _purchasable;
    private bool _leadsToEvent;

    private bool IsEventReward => _character.ContainsTagOrRarity(_sharedContent.EventRewardTag);

    private bool IsSpecialOffer => _character.ContainsTagOrRarity(_sharedContent.SpecialOfferTag);

    private bool IsPassReward => _character.ContainsTagOrRarity(_sharedContent.GamePassRewardTag);

    public void Initialize(IUpgradeableCurrency character)
    {
        base.Initialize();
        _character = character;
        _sharedContent = DependencyContainer.Resolve<ISharedContent>().SharedContentData;
        _purchasable = UpgradeFacts.IsInCoolers(character, DependencyContainer);
        ShowPortrait(character.GetVisuals()!, character);
        _characterNameDisplay.Text =
            Translator.Phrase(IsEventReward || IsPassReward ? "characterinfolocked_header_reward" : "characterinfolocked_header_character");
        _modifierIconDisplay.Sprite = UpgradeFacts.ModifierLook(character).ModifierIconSmall;
        ShowStats(character, _stats);
        _unlockMessageDisplay.Text = UnlockMessage();
        SetButtons();
        if (UpgradeFacts.Requirements(character).Length > 0)
            _modifierNameDisplay.Text = UpgradeFacts.TargetName(UpgradeFacts.MainModifier(character), DependencyContainer.Resolve<IStaticDataManager>());
    }

    public void BuyCoolers() => _screenManager.JumpToStoreAnchor(StoreScreen.StoreAnchors.Coolers);

    public void EnterEvent()
    {
        Close();
        _screenManager.CurrentScreen = GameScreen.Type.MainScreen;
        _screenManager.ShowModal<EventEnterModal>(forceToTopOfQueue: false);
    }

    private string UnlockMessage() => Translator.Phrase(
        IsSpecialOffer ? "characterinfolocked_unlockmessage_offer"
        : IsEventReward ? "characterinfolocked_unlockmessage_event"
        : IsPassReward ? "characterinfolocked_unlockmessage_gamepass"
        : _purchasable ? "characterinfolocked_unlockmessage_cooler"
        : "characterinfolocked_unlockmessage_goal");

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.EverySecond(() =>
        {
            // The event can end while the dialog is open.
            if (_leadsToEvent && WhyNoEvent() is { } reason) OfferNothing(reason);
        });
    }

    private void SetButtons()
    {
        if (IsEventReward) SetEventButtons();
        else if (IsPassReward || IsSpecialOffer) Offer(Translator.Phrase("generic_greatbutton_txt"), Close);
        else if (_purchasable) Offer(Translator.Phrase("generic_buycratesbutton_txt"), BuyCoolers);
        else OfferNothing(Translator.Phrase("characterinfolocked_completegoals"));
    }

    private void SetEventButtons()
    {
        string? reason = WhyNoEvent();
        _leadsToEvent = reason is null;
        if (reason is null) Offer(Translator.Phrase("generic_playevents_txt"), EnterEvent);
        else OfferNothing(reason);
    }

    /// <summary>Null while an event runs that the card can be won in.</summary>
    private string? WhyNoEvent()
    {
        if (!DependencyContainer.Resolve<EntityStats>().LimitedEventUnlockConditionMet())
            return Translator.PhraseVar("eventcomingsoon_unlock_txt", PexilRemoteConfig.Instance.EventUnlockStage);
        IEventCalendarItem? item = DependencyContainer.Resolve<IEventCalendar>().CurrentEventCalendarItem;
        if (item is { RequiresUpdate: true }) return Translator.Phrase("generic_upgradereq_txt");
        return item is { Running: true } && IsPrizeIn(item) ? null : Translator.Phrase("generic_eventcomingsoon_txt");
    }

    private bool IsPrizeIn(IEventCalendarItem item) => item.EventSettings.eventSettingsData.milestoneRewardTargets
        .SelectMany(target => target.rewardCurrencies).Any(reward => reward.currency?.currencyData.id == _character.currencyData.id);

    private void Offer(string text, Action onTap)
    {
        _confirmButtonText.Text = text;
        CloseAfter(_confirmButton, onTap);
    }

    private void OfferNothing(string reason)
    {
        _disabledButtonText.Text = reason;
        _confirmButton.Object.SetActive(false);
    }
}
