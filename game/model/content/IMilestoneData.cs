/*
 * Gives the currency a milestone counts and the amount to reach.
 */
namespace Veltrane;

public interface IMilestoneData
{
    string currencyId { get; }
    double targetAmount { get; }
}
