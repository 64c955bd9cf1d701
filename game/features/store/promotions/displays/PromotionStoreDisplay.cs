/*
 * Shows a promotion as a row with title, time and rewards, and can be given another one later.
 * StorePromotionsDisplay calls Initialize once, then UpdatePromotion whenever the promotions
 * change and UpdateTimer once a second. _currentPromotion links them: the button passes on
 * whatever it holds at the tap, and UpdateTimer empties the row through UpdatePromotion when the
 * time is up. The rewards go to spawned cards, to PromotionCardDisplay objects that are part of
 * the row, or to both.
 */
using Core;
using Core.Utils;
using Features.Cards;
using Services.StoreService;
using Veltrane;

namespace UI;

/// <summary>One promotion's row in the store. It is hidden while it has none.</summary>
public class PromotionStoreDisplay : Component
{
    [Authored]
    private Label Title = null!;

    [Authored(Optional = true)]
    private Label? Subtitle;

    [Authored(Optional = true)]
    private Label? Timer;

    [Authored]
    private Button OpenButton = null!;

    // These take an event's colours.
    [Authored]
    private Picture background = null!;

    [Authored(Optional = true)]
    private Picture? lightning;

    [Authored(Optional = true)]
    private Picture? lightningBackground;

    /// <summary>Each holds the card of one reward.</summary>
    [Authored(Optional = true)]
    private LayoutRect[] Cards = [];

    /// <summary>For a row that draws its rewards itself.</summary>
    [Authored(Optional = true)]
    private PromotionCardDisplay[] BakedCards = [];

    private Promotion? _currentPromotion;
    private RewardCardSpawner _rewardCardSpawner = null!;
    private EntityStats _entityStats = null!;
    private Store _store = null!;

    /// <summary>
    /// To be called once and before UpdatePromotion, which needs the services stored here. Another
    /// call would add a second click handler, and a tap would count twice.
    /// </summary>
    public void Initialize(Action<Promotion?> onClicked, RewardCardSpawner rewardCardSpawner, EntityStats entityStats, Store store)
    {
        (_rewardCardSpawner, _entityStats, _store) = (rewardCardSpawner, entityStats, store);
        OpenButton.Clicked.Add(() => onClicked(_currentPromotion));
        // A row without lightning keeps its authored colours in an event too, background and title
        // included.
        if (!entityStats.IsInEvent || lightning is null) return;
        ColorTheme theme = VisualDataManager.Instance.GetColorTheme();
        lightningBackground?.Color = theme.promotionsAccentA;
        lightning.Color = theme.promotionsAccentB;
        background.Color = theme.backgroundColor;
        Title.Color = Color.White;
    }

    public void UpdatePromotion(Promotion? newPromotion)
    {
        // A change in the manager reaches rows whose promotion is still the same; they stop here
        // and keep their cards instead of building them again.
        if (newPromotion == _currentPromotion) return;
        _currentPromotion = newPromotion;
        Object.SetActive(newPromotion is not null);
        if (newPromotion is null) return;
        Title.Text = newPromotion.Title(_entityStats.IsInEvent);
        Subtitle?.Text = newPromotion.Data.DisplaySubtitle;
        Timer?.Node.Parent!.Object.SetActive(newPromotion.UsesTimer);
        ShowRewards(_store.ContentsOf(newPromotion.StoreOfferData), newPromotion.Data.iconOverridePurchaseTier);
        UpdateTimer();
    }

    public void UpdateTimer()
    {
        // Without a Timer label the row doesn't end itself and waits for UpdatePromotion. With
        // one, less than a second counts as over. The call with null returns before it gets back
        // to this method, so the two don't call each other endlessly.
        if (_currentPromotion is not { UsesTimer: true, SecondsRemaining: var remaining } || Timer is null) return;
        Timer.Text = TimeConverter.PrettyTime(remaining);
        if (remaining < 1) UpdatePromotion(null);
    }

    private void ShowRewards(CurrencyAmount[] rewards, int purchaseTier)
    {
        // Holder and reward are paired by index. With two rewards and three holders, 0 and 1 are
        // filled and 2 is emptied and hidden; rewards beyond the last holder aren't drawn.
        foreach ((int index, LayoutRect holder) in Cards.Index())
        {
            foreach (Node earlier in holder) earlier.Object.Destroy();
            holder.Object.SetActive(index < rewards.Length);
            if (index < rewards.Length) _rewardCardSpawner.SpawnRewardCard(CurrencyOf(index), true, rewards[index].currencyAmount, holder, false);
        }
        foreach ((int index, PromotionCardDisplay card) in BakedCards.Index())
        {
            card.Root.SetActive(index < rewards.Length);
            if (index < rewards.Length) card.Show(CurrencyOf(index).GetVisuals()!, rewards[index].currencyAmount, purchaseTier);
        }

        ICurrency CurrencyOf(int index) => _entityStats.GetCurrency(rewards[index].currencyId)!;
    }
}

/// <summary>A reward that is drawn into a promotion's row.</summary>
public class PromotionCardDisplay
{
    public SceneObject Root = null!;
    public Label Amount = null!;
    public Label CurrencyName = null!;
    public Picture Icon = null!;

    /// <param name="purchaseTier">Whose picture it takes; a negative one leaves the picture as it is.</param>
    public void Show(ICurrencyVisualData currency, double amount, int purchaseTier)
    {
        // N0 rounds to whole units and groups the digits as the current culture does: 1234567.8
        // becomes 1,234,568 in English.
        Amount.Text = $"{amount:N0}";
        CurrencyName.Text = currency.CurrencyName.ToUpperInvariant() + "!";
        // From zero on, the tier has to be a valid index into PurchaseTiers.
        if (purchaseTier >= 0) Icon.Sprite = currency.PurchaseTiers[purchaseTier].thumbnail;
    }
}
