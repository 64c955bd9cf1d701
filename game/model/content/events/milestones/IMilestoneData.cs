/*
 * Names the currency that counts towards a milestone and the amount to reach.
 */
namespace Veltrane;

public interface IMilestoneData : IStaticData
{
    string currencyId { get; }
    double targetAmount { get; }
}
