/*
 * Narrows the currencies of one tag or rarity to those it may pay and leaves the draw to the base
 * class. When the record forces unobtained currencies, owned ones are left out until no unobtained
 * one is available, and then qualify again. Ask CanClaim first, since a calculation without
 * candidates throws.
 */
namespace Veltrane;

/// <summary>Some of one card of a rarity: of a new one when it forces that, else of one that the player owns.</summary>
public class RandomRarityCurrencyReward(RandomRarityCurrencyRewardData data, ICurrencyManager currencyManager)
    : RandomCurrencyReward(data)
{
    public bool allowLocked => data.forceUnobtained;

    public override bool CanClaim() => GetValidCurrencies().Length > 0;

    public override ICurrency[] GetValidCurrencies()
    {
        ICurrency[] currencies = currencyManager.GetAllCurrenciesOfTagOrRarity(data.rarityId);
        // With A owned and B not, forcing leaves just B; once both are owned, this is true and
        // both qualify.
        bool nothingNew = !Array.Exists(currencies, currency => currency.available && !currency.obtained);
        return Array.FindAll(currencies, currency => CanGrant(currency, ignoreForceUnobtained: nothingNew));
    }

    public bool CanGrant(ICurrency currency, bool ignoreForceUnobtained)
    {
        bool wantsNew = data.forceUnobtained && !ignoreForceUnobtained;
        // Without forcing, wantsNew is false and a currency the player lacks is refused.
        return currency.available && currency.obtained != wantsNew;
    }

    protected override CurrencyAmount[] CalculateWithoutCurrency(int randomSeed, object? optionalExpressionContext) =>
        throw new RewardException(
            this, "No valid currencies from which to choose a Random Rarity Currency Reward.");
}
