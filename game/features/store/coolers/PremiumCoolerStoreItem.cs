/*
 * Fills one store tile and keeps it up to date while the game goes on. Initialize has to run
 * first: it stores the purchase and the services, registers the listeners and draws everything
 * once. After that a change of hard currency updates the alert at once, whereas changes that
 * affect the contents only mark them as stale, and OnLateFrame works them out again. A press on
 * the button opens BuyCoolerModal for the same purchase.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The tile of a crate that costs hard currency: what it can hold, and a few faces that may be in it.</summary>
public class PremiumCoolerStoreItem : Component
{
    [Authored]
    private Button button = null!;

    [Authored]
    private CoolerLook look = null!;

    [Authored]
    private Label coolerNameDisplay = null!;

    [Authored]
    private Label chancesTitleDisplay = null!;

    [Authored]
    private Label priceDisplay = null!;

    /// <summary>Shown while the player can afford it.</summary>
    [Authored]
    private SceneObject alertIcon = null!;

    [Authored]
    private Picture[] cardSlots = null!;

    [Authored]
    private SceneObject[] cardSlotNewBadge = null!;

    private PurchaseReward _purchaseReward = null!;
    private CoolerVisualData _coolerVisualData = null!;
    private IRewardManager _rewardManager = null!;
    private EntityStats _entityStats = null!;
    private bool _areChancesStale;

    public Button Button => button;

    /// <summary>Which faces the slots show: first strangers, as many as the crate boasts of, then those that the player has.</summary>
    public static List<ICurrency> PickFaces(List<ICurrency> candidates, int slots, int strangers)
    {
        // At least one stranger is asked for, even if the crate boasts of none. There must be at
        // least one slot, because Clamp throws when its upper bound is below its lower one.
        List<ICurrency> faces = [.. candidates.Where(card => !card.obtained).Take(Math.Clamp(strangers, 1, slots))];
        faces.AddRange(candidates.Where(card => card.obtained).Take(slots - faces.Count));
        // Repeats one card that was left over to fill the remaining slots. With three slots, one
        // stranger wanted and only the strangers A and B to choose from, the result is A, B, B. If
        // no card is left over, the list stays shorter than the slots.
        if (candidates.Except(faces).FirstOrDefault() is { } filler) faces.AddRange(Enumerable.Repeat(filler, slots - faces.Count));
        return faces;
    }

    public void Initialize(PurchaseReward purchaseReward, DependencyContainer dependencyContainer)
    {
        _purchaseReward = purchaseReward;
        _coolerVisualData = VisualDataManager.Instance.GetCoolerVisualData(purchaseReward.VisualDataSlot)!;
        _rewardManager = dependencyContainer.Resolve<IRewardManager>();
        _entityStats = dependencyContainer.Resolve<EntityStats>();
        // Has to follow the assignments above, as it reads the hard currency and the unlock
        // condition from them.
        Listen(dependencyContainer);
        button.Clicked.Add(() => dependencyContainer.Resolve<ScreenManager>().ShowModal<BuyCoolerModal>(forceToTopOfQueue: false)?.Initialize(purchaseReward));
        Paint();
        CheckAffordability();
        ShowChances();
    }

    // Payouts change with every customer that is bought, mostly while the store is closed.
    protected override void OnLateFrame()
    {
        // However many events came in since the last call, the contents are calculated once.
        if (_areChancesStale) ShowChances();
    }

    private void Listen(DependencyContainer container)
    {
        var bus = container.Resolve<IActionManager>();
        this.Listen<CurrencyChangedEvent>(bus, _ => CheckAffordability(), _entityStats.HardCurrency);
        this.Listen<GeneratorPayoutChangedEvent>(bus, _ => _areChancesStale = true);
        this.Listen<AutomateGeneratorAction>(bus, _ => _areChancesStale = true);
        // Joined with "or", so that obtaining something that can't be upgraded doesn't wipe out a
        // mark set by an earlier event. A newly obtained card matters because it changes the faces
        // and their badges.
        this.Listen<CurrencyObtainedEvent>(bus, obtained => _areChancesStale |= obtained.asUpgradeableCurrency is not null);
        // Listens only if there is a condition and it is still unmet; a purchase without one has
        // an empty string here.
        if (_purchaseReward.unlockCondition.Length > 0
            && container.Resolve<IConditionManager>().GetCondition(_purchaseReward.unlockCondition) is { ConditionMet: false } condition)
            this.Listen<ConditionMetEvent>(bus, _ => Paint(), condition);
    }

    private void Paint()
    {
        look.Paint(_coolerVisualData, _entityStats);
        coolerNameDisplay.Text = _coolerVisualData.StoreTheme.coolerName.ToUpperInvariant();
        chancesTitleDisplay.Color = _coolerVisualData.StoreTheme.chancesTextColor;
        priceDisplay.Text = StoreText.HardPrice(_purchaseReward.cost);
    }

    /// <summary>
    /// Having exactly the price is enough.
    /// </summary>
    private void CheckAffordability() => alertIcon.SetActive(_entityStats.HardCurrencyAmount >= _purchaseReward.cost);

    private void ShowChances()
    {
        _areChancesStale = false;
        var contents = new CoolerContents(_rewardManager.GetReward(_purchaseReward.rewardId)!, _entityStats);
        look.Promise(contents);
        // Slots and badges are matched by index, so there must be a badge for each slot. Slots
        // beyond the end of a shorter list keep what they showed before.
        foreach ((int slot, ICurrency card) in PickFaces(contents.CardsForTile(), cardSlots.Length, _coolerVisualData.NewBadgesInPreview).Index())
        {
            cardSlots[slot].Sprite = card.GetVisuals()!.IconReward;
            cardSlotNewBadge[slot].SetActive(!card.obtained);
        }
    }
}
