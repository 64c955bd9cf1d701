/*
 * Prepares the ground floor for the main screen: it publishes the trade button, turns that
 * button's state changes into an action item, and shows the collections button once any reward has
 * been obtained. Initialize does the wiring, and OnEnabled repeats only the check for the
 * collections button. The trade button is kept in ProcessState, so other code reaches it through a
 * static property without holding this component.
 */
using Core;
using Core.Utils;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>The ground floor of the town: the trade on offer, the way to the collections, and the place of the drone.</summary>
public class GroundFloorDisplaySpawner : Component
{
    [Authored]
    private Anchor anchor = null!;

    [Authored(Optional = true)]
    private Button? spawnedTradeButton;

    [Authored(Optional = true)]
    private StateRelay? tradeButtonRelay;

    /// <summary>Only the main game has it.</summary>
    [Authored(Optional = true)]
    private SceneObject? eventRewardsParent;

    [Authored]
    private SceneObject videoRewardPosition = null!;

    [Authored(Optional = true)]
    private CharacterGeneratorRow? mapCharacterGenerator;

    [Authored(Optional = true)]
    private CollectionsButton? collectionsButton;

    private ActionItem _actionItem = null!;
    /// <summary>
    /// Null until Initialize sets it, so a change from the relay before then adds and removes
    /// nothing.
    /// </summary>
    private ActionItemManager? _actionItemManager;

    /// <summary>What is tapped to see the trade on offer; null while no town is there.</summary>
    public static Button? TradeButton
    {
        get => ProcessState.Of<Published>().TradeButton;
        set => ProcessState.Of<Published>().TradeButton = value;
    }

    public void Initialize(MainScreen mainScreen)
    {
        if (spawnedTradeButton is not null)
        {
            TradeButton = spawnedTradeButton;
            // Hidden after it is published, so whoever reads TradeButton at first gets a button
            // that is switched off.
            spawnedTradeButton.Object.SetActive(false);
            if (tradeButtonRelay is not null) tradeButtonRelay.onStateChanged += OnTradeButtonStateChanged;
        }
        _actionItemManager = mainScreen.ActionItemManager;
        // The anchor ties the two halves together: the item is added as an object but removed by
        // its anchor, so both must use this same one.
        _actionItem = new ActionItem(anchor);
        anchor.Name = "trade";

        DependencyContainer container = PexilLoader.Instance.DependencyContainer!;
        eventRewardsParent?.SetActive(container.Resolve<IContent>() is not IEventContent);
        // A ground floor without a collections button stops here and never listens for currencies.
        // That is why OnCurrencyObtained can use the button without a null check.
        if (collectionsButton is null) return;
        collectionsButton.Initialize();
        this.Listen<CurrencyObtainedEvent>(container.Resolve<IActionManager>(), _ => OnCurrencyObtained());
        CheckShowCollectionsButton();
    }

    public SceneObject GetVideoRewardPositioner() => videoRewardPosition;

    public CharacterGeneratorRow? GetMapCharacterGenerator() => mapCharacterGenerator;

    /// <summary>
    /// Needs the loader's container when there is a collections button, as the check resolves the
    /// currency manager from it.
    /// </summary>
    protected override void OnEnabled() => CheckShowCollectionsButton();

    private void OnCurrencyObtained()
    {
        CheckShowCollectionsButton();
        collectionsButton!.SetCollectionsAlert();
    }

    private void CheckShowCollectionsButton()
    {
        if (collectionsButton is null) return;
        var currencies = PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>();
        // One obtained reward is enough to show the button, and with none it is hidden. Visibility
        // is worked out from the manager each time, so no flag has to be kept in step.
        collectionsButton.Object.SetActive(currencies.GetAllRewards(true).Any(reward => reward.obtained));
    }

    private void OnTradeButtonStateChanged(bool active)
    {
        if (active) _actionItemManager?.AddActionItem(_actionItem);
        else _actionItemManager?.RemoveActionItem(anchor);
    }

    /// <summary>
    /// A private type, so that the entry in ProcessState can be reached only through the
    /// TradeButton property.
    /// </summary>
    private sealed class Published
    {
        public Button? TradeButton;
    }
}
