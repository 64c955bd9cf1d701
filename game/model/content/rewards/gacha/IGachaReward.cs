namespace Veltrane;

public interface IGachaReward : IReward
{
    IGachaRewardData gachaRewardData { get; }

    /// <summary>The items of the slot that can be drawn now.</summary>
    GachaItem[] ValidateSlot(GachaSlot slot);

    /// <summary>For each rarity: the most cards, and the chance (0 to 1) to get any.</summary>
    void CalculateStatsByRarity(
        out Dictionary<string, double> rarityMaximums, out Dictionary<string, double> rarityProbability);
}
