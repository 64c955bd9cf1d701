using Core.Loading.AssetLoading;
using Veltrane;

namespace Core.Loading.PlotPointLoading;

/// <summary>The same for the tutorials of an event.</summary>
public class LoadEventPlotPointRegistrationStage(string name, AssetLoadingStage<StaticPlotPointDatabase> plotPointAssetLoadingStage)
    : LoadPlotPointRegistrationStage(name, plotPointAssetLoadingStage);
