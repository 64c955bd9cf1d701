using Quarn.Framework;

namespace Quarn.Tools;

public class LoadSequenceDialog : ListDialog<IPlotPointSequenceData>
{
    protected override IPlotPointSequenceData[] Items() => _editor.dataProvider.GetAllData<IPlotPointSequenceData>();

    protected override string NameOf(IPlotPointSequenceData item) => item.id;

    protected override void Confirm(IPlotPointSequenceData item) => _editor.LoadSequence(item, 0);
}
