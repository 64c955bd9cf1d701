using Quarn.Implementation;

namespace Veltrane;

public class PlotPointSequenceCollectionDataAsset : PlotPointDataAsset<PlotPointSequenceCollectionData>;
