using Quarn.Framework;

namespace Quarn.Tools;

public class AddActionDialog : ListDialog<IPlotPointDataAsset>
{
    protected override IPlotPointDataAsset[] Items() => _editor.dataProvider.GetAllAssets<IPlotPointActionData>();

    protected override string NameOf(IPlotPointDataAsset item) => item.name;

    protected override void Confirm(IPlotPointDataAsset item) => _editor.AddAction((IPlotPointActionData)item.plotPointData);
}
