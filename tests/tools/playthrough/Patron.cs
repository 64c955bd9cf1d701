using Veltrane;

namespace Tests.Tools.Playthrough;

/// <summary>Gives the tapping player what a better one would have earned, and keeps count.</summary>
internal sealed class Patron(WholeGame game)
{
    private readonly SortedDictionary<string, int> _gifts = [];

    /// <summary>A hundred times what is there: the day's prices are passed in steps, not at once.</summary>
    public void GiveCoins()
    {
        if (game.Stats.GameCurrencyAmount < 1e200) Give("coins", game.Stats.GameCurrencyId!, Math.Max(100, game.Stats.GameCurrencyAmount * 100));
    }

    public void GiveNextLevelOf(IUpgradeableCurrency card)
    {
        foreach (UpgradeRequirement price in card.GetLevelUpgradeData(card.currentLevel)?.upgradeRequirements ?? [])
            TopUp("a card's level", price.requirementId, price.requiredAmount);
    }

    public void TopUp(string what, string currencyId, double amount)
    {
        if (game.Amount(currencyId) < amount) Give(what, currencyId, amount - game.Amount(currencyId));
    }

    public void Give(string what, string currencyId, double amount)
    {
        _gifts[what] = _gifts.GetValueOrDefault(what) + 1;
        game.Give(currencyId, amount);
    }

    /// <summary>The gifts since this was last asked.</summary>
    public string Account()
    {
        string account = _gifts.Count == 0 ? "nothing" : string.Join(", ", _gifts.Select(gift => $"{gift.Value} × {gift.Key}"));
        _gifts.Clear();
        return account;
    }
}
