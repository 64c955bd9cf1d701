using UI;
using UI.Modals;
using UI.Screens;

namespace Tests.Tools.Playthrough;

/// <summary>The tapping player at the market, where each day's packs of pearls cost nothing and help to pay for the rest.</summary>
internal sealed class Market(WholeGame game, Hand hand, Replies replies, Experiences lived)
{
    private const int PocketMoney = 120;

    private double Pearls => game.Stats.HardCurrencyAmount;

    /// <summary>Takes what is left of the day's packs, the largest first, until there are so many pearls.</summary>
    public void StockUp(double pearls = PocketMoney)
    {
        while (Pearls < pearls && Buy<HardCurrencyStoreItem>(Experience.Pack, () => Pearls))
        {
        }
    }

    /// <summary>The longest one. False while there is no market, or no hired help that would work meanwhile.</summary>
    public bool Nap()
    {
        StockUp();
        return Buy<TimeSkipStoreItem>(Experience.Nap, () => replies.Count<TimeSkipCompleteModal>());
    }

    public void BuyLanterns()
    {
        StockUp();
        Buy<BuyUpgradeCurrencyOption>(Experience.Lanterns, () => game.Stats.SoftCurrencyAmount);
    }

    public void BuyCrate()
    {
        StockUp();
        Buy<PremiumCoolerStoreItem>(Experience.Crate, () => -Pearls);
    }

    public void OpenFreeCrate()
    {
        if (game.Stats.StoreCoolerTimedReward is { CanClaim: true }) Buy<TimedCoolerStoreItem>(Experience.FreeCrate, () => replies.Count<CoolerModal>());
    }

    /// <summary>One card from the shelf: its dialog would sell on and on.</summary>
    public void BuyCard()
    {
        if (!Enter() || !hand.Seek(Hand.Find("Shelf/Display/Cards"))) return;
        hand.Wait(0.3);
        if (game.Screens.ActiveModal is BuyTimedCardModal offer && hand.Tap(offer.PositiveButton))
        {
            lived.Note(Experience.ShelfCard);
            hand.Tap("Panel/Close");
        }
        replies.Settle();
    }

    private bool Enter() => replies.Open("Store", GameScreen.Type.StoreScreen);

    /// <summary>The last tile of a kind that can be tapped, which is the largest. It counts when the gain has risen.</summary>
    private bool Buy<TTile>(Experience experience, Func<double> gain) where TTile : Component
    {
        if (!Enter()) return false;
        double before = gain();
        if (!replies.Use(SceneObject.FindAll<TTile>().Select(tile => tile.Get<Button>()).LastOrDefault(button => button is { ActiveAndEnabled: true, Interactable: true })) || gain() <= before) return false;
        lived.Note(experience);
        return true;
    }
}
