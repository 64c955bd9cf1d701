/*
 * Lets trade data be stored as a static data asset.
 */
namespace Veltrane;

public class TradeDataAsset : StaticDataAsset<TradeData, TradeData>;
