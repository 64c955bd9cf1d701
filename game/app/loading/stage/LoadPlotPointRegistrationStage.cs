using Core.Loading.AssetLoading;
using Veltrane;

namespace Core.Loading.PlotPointLoading;

/// <summary>Hands the tutorials that another stage has loaded to those who play them. A stage without tutorials is fine.</summary>
public class LoadPlotPointRegistrationStage(string name, AssetLoadingStage<StaticPlotPointDatabase> plotPointAssetLoadingStage) : LoadingStage(name)
{
    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        if (!plotPointAssetLoadingStage.Success) return;
        try
        {
            StaticPlotPointDatabase database = await plotPointAssetLoadingStage.RemoteAsset!.LoadAssetAsync();
            PexilLoader.Instance.DependencyContainer!.Resolve<IPlotPointDataResolver>().AddData(database);
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
        }
    }
}
