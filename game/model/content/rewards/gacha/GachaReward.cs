/*
 * Draws currency amounts from a crate's slots, and reports what could come out of them by rarity
 * and by currency. Both the draw and the reports go through ValidateSlot, which asks the reward
 * manager anew and leaves the answer in each item's cachedReward; the later steps rely on that
 * being non-null for the items it returns. DrawSlots takes a ready generator, so that a subclass
 * can try something else first and still fall back on it.
 */
namespace Veltrane;

public class GachaReward(GachaRewardData data, IRewardManager rewardManager, IEventManager eventManager)
    : IGachaReward
{
    /// <summary>
    /// CalculateValidRewardCurrencies hands out this same dictionary each time, so a result kept by
    /// a caller changes with the next call.
    /// </summary>
    private readonly Dictionary<string, ICurrency> _validRewardCurrencies = [];

    /// <summary>Some business isn't built yet, so an empty slot is nobody's mistake.</summary>
    private bool _generatorNotBuilt;

    public IRewardData rewardData => data;

    public IGachaRewardData gachaRewardData => data;

    /// <summary>
    /// Looks only at whether a slot lists items, not at whether those items can be claimed now.
    /// </summary>
    public bool CanClaim() => Array.Exists(data.gachaSlots, slot => slot.GachaItems.Length > 0);

    public bool HasRewards() => true;

    public GachaItem[] ValidateSlot(GachaSlot slot)
    {
        List<GachaItem> valid = [];
        foreach (GachaItem item in slot.GachaItems)
        {
            // The result is written to the item itself, also when the item is then rejected, so
            // cachedReward may be null or unclaimable outside the returned array.
            item.cachedReward = rewardManager.GetReward(item.rewardId);
            if (item.cachedReward?.CanClaim() == true)
                valid.Add(item);
            else if (item.rewardId.Contains("generator"))
                _generatorNotBuilt = true;
        }

        return [.. valid];
    }

    public virtual CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext) =>
        DrawSlots(new Random(randomSeed), optionalExpressionContext);

    /// <summary>
    /// Adds up the tables of the valid items without regard to their weights or to the slot's pick
    /// count.
    /// </summary>
    public Dictionary<string, Dictionary<string, double>> CalculateRewardsByRarity(object? optionalExpressionContext)
    {
        Dictionary<string, Dictionary<string, double>> table = [];
        foreach (IReward reward in ValidRewards())
        {
            foreach ((string rarityId, Dictionary<string, double> currencies) in
                reward.CalculateRewardsByRarity(optionalExpressionContext))
            {
                foreach ((string currencyId, double amount) in currencies)
                    table.Add(rarityId, currencyId, amount);
            }
        }

        return table;
    }

    public Dictionary<string, ICurrency> CalculateValidRewardCurrencies()
    {
        _validRewardCurrencies.Clear();
        foreach (IReward reward in ValidRewards())
        {
            // The indexer overwrites, so a currency that several items can give appears once
            // instead of throwing.
            foreach ((string id, ICurrency currency) in reward.CalculateValidRewardCurrencies())
                _validRewardCurrencies[id] = currency;
        }

        return _validRewardCurrencies;
    }

    public void CalculateStatsByRarity(
        out Dictionary<string, double> rarityMaximums, out Dictionary<string, double> rarityProbability)
    {
        rarityMaximums = [];
        rarityProbability = [];
        foreach (GachaSlot slot in data.gachaSlots)
        {
            var cards = ValidateSlot(slot)
                .Where(item => item.cachedReward!.rewardData is RandomRarityCurrencyRewardData)
                .Select(item => (item.randomWeight, data: (RandomRarityCurrencyRewardData)item.cachedReward!.rewardData))
                .ToArray();
            // Only the weights of card items are summed, so a card's share is relative to the
            // other cards of its slot.
            double totalWeight = cards.Sum(card => card.randomWeight);
            foreach (var ofRarity in cards.GroupBy(card => card.data.rarityId))
            {
                // The chance to miss a rarity is multiplied over the slots. With a share of 0.5 in
                // the first slot and 0.2 in the second, the first stores 1 - 0.5 * 1 = 0.5 and the
                // second 1 - 0.8 * 0.5 = 0.6.
                double missed = 1 - Math.Clamp((float)(ofRarity.Sum(card => card.randomWeight) / totalWeight), 0f, 1f);
                double missedBefore = 1 - rarityProbability.GetValueOrDefault(ofRarity.Key);
                rarityProbability[ofRarity.Key] = 1 - missed * missedBefore;
                // Each slot adds its largest card maximum: 5 and 8 in one slot and 3 in another
                // make 11.
                rarityMaximums[ofRarity.Key] = rarityMaximums.GetValueOrDefault(ofRarity.Key)
                    + ofRarity.Max(card => card.data.max);
            }
        }
    }

    private IEnumerable<IReward> ValidRewards() =>
        data.gachaSlots.SelectMany(ValidateSlot).Select(item => item.cachedReward!);

    /// <summary>Every pick takes two numbers of the generator: one to choose the item, one as the seed of its reward.</summary>
    protected CurrencyAmount[] DrawSlots(Random random, object? optionalExpressionContext)
    {
        List<CurrencyAmount> results = [];
        for (int i = 0; i < data.gachaSlots.Length; i++)
        {
            GachaSlot slot = data.gachaSlots[i];
            GachaItem[] valid = ValidateSlot(slot);
            // An empty slot is only reported; the draw goes on with the next slot.
            if (valid.Length == 0 && !_generatorNotBuilt)
            {
                eventManager.SendException(this, new ArgumentException(
                    $"No valid reward found for gachaReward:{data.id} at gachaSlot:{i}"));
            }

            for (int pick = 0; pick < slot.GachaItemPickCount && valid.Length > 0; pick++)
            {
                // The order and number of these generator calls decide what a given seed yields,
                // so changing them changes the outcome of existing seeds.
                GachaItem item = valid.GetRandomWeightedElement(random.Next())!;
                results.AddRange(item.cachedReward!.CalculateRewards(random.Next(), optionalExpressionContext));
                // A drawn item leaves the pool, so a slot that asks for 3 picks but has 2 valid
                // items gives 2.
                valid = valid.RemoveItem(item, 1);
            }
        }

        return [.. results];
    }
}
