/*
 * Holds the tutorial assets and unwraps them into one array of plain records. The typed properties
 * return the asset arrays themselves, not copies, so a change a caller makes to an element shows
 * here too. Without a collection there is no stage id, and the database then calls itself shared.
 */
using Quarn.Framework;
using Quarn.Implementation;

namespace Veltrane;

/// <summary>The tutorials of one stage, or what those of all stages share.</summary>
public class StaticPlotPointDatabase : StaticDatabase
{
    private PlotPointSequenceCollectionDataAsset? _sequenceCollection;
    private PlotPointSequenceDataAsset[] _sequences = [];
    private BasePlotPointActivationConditionDataAsset[] _activationConditions = [];
    private PlotPointFrameDataAsset[] _frames = [];
    private BasePlotPointActionDataAsset[] _actions = [];

    public string? associatedStageId => _sequenceCollection?.data.associatedStageId;

    public PlotPointSequenceCollectionDataAsset? sequenceCollection => _sequenceCollection;

    public PlotPointSequenceDataAsset[] sequences => _sequences;

    public PlotPointFrameDataAsset[] frames => _frames;

    public BasePlotPointActivationConditionDataAsset[] activationConditions => _activationConditions;

    public BasePlotPointActionDataAsset[] actions => _actions;

    /// <summary>
    /// Built anew at each read: the collection's record first, if there is a collection, then those
    /// of the sequences, conditions, frames and actions. The element type allows null entries.
    /// </summary>
    public override IPlotPointData?[] staticData =>
    [
        .. _sequenceCollection is null ? [] : (IPlotPointData[])[_sequenceCollection.data],
        .. FetchStaticData<IPlotPointSequenceData>(_sequences),
        .. FetchStaticData<IPlotPointActivationConditionData>(_activationConditions),
        .. FetchStaticData<IPlotPointFrameData>(_frames),
        .. FetchStaticData<IPlotPointActionData>(_actions),
    ];

    public override string ToString() => associatedStageId ?? "shared";
}
