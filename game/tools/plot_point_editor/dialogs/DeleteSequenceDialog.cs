using Quarn.Framework;

namespace Quarn.Tools;

public class DeleteSequenceDialog : ListDialog<IPlotPointDataAsset>
{
    private const string NO_OPTIONS = "No Saved Sequences to Delete";

    protected override IPlotPointDataAsset[] Items() => _editor.dataProvider.GetAllAssets<IPlotPointSequenceData>();

    protected override string NameOf(IPlotPointDataAsset item) => item.id;

    protected override void Confirm(IPlotPointDataAsset item) => _editor.PromptToDeleteSequence(item.id, _editor.GetCollectionForSequence(item.id)?.id ?? "");

    protected override void HandleEmptyList() => _dropdown.Options = [NO_OPTIONS];
}
