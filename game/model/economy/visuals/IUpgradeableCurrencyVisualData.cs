/*
 * Marks the looks of characters and businesses alike, and asks for no members.
 */
namespace Veltrane;

public interface IUpgradeableCurrencyVisualData;
