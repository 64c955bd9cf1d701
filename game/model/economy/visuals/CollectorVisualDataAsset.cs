/*
 * Holds a collector's look as an asset; the behaviour comes from VisualDataAsset.
 */
namespace Veltrane;

public class CollectorVisualDataAsset : VisualDataAsset<CollectorVisualData>;
