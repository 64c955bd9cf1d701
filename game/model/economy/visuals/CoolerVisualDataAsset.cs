/*
 * Holds a crate's look as an asset; the behaviour comes from VisualDataAsset.
 */
namespace Veltrane;

public class CoolerVisualDataAsset : VisualDataAsset<CoolerVisualData>;
