using Quarn.Framework;
using Quarn.Implementation;
using Veltrane;

namespace Quarn.Tools;

/// <summary>Fills the editor with all the tutorials that the game has.</summary>
public static class AuthoredPlotPoints
{
    private const string Folder = "data/PlotPoints/", Shared = Folder + "shared.json";

    /// <summary>Ids repeat from file to file, so all but the shared ones get a prefix: "day7.good_morning".</summary>
    public static void AddTo(PlotPointEditorDataProvider provider)
    {
        AuthoredData content = AuthoredData.Game;
        foreach (string file in content.Files.Where(file => file.StartsWith(Folder, StringComparison.Ordinal)).OrderBy(file => file != Shared))
        {
            if (content.ReadFile(file) is not [{ Asset: StaticPlotPointDatabase database }]) continue;
            if (file != Shared) Qualify(database, database.sequenceCollection?.id ?? Path.GetFileNameWithoutExtension(file));
            if (database.sequenceCollection is { } collection) Add<IPlotPointSequenceCollectionData>(provider, [collection]);
            Add<IPlotPointSequenceData>(provider, database.sequences);
            Add<IPlotPointActivationConditionData>(provider, database.activationConditions);
            Add<IPlotPointFrameData>(provider, database.frames);
            Add<IPlotPointActionData>(provider, database.actions);
        }
    }

    private static void Add<T>(PlotPointEditorDataProvider provider, IPlotPointDataAsset[] assets) where T : class, IPlotPointData
    {
        foreach (IPlotPointDataAsset asset in assets)
        {
            provider.AddAsset<T>(asset);
            provider.AddData(asset.plotPointData, typeof(T));
        }
    }

    private static void Qualify(StaticPlotPointDatabase database, string prefix)
    {
        PlotPointData[] records = [.. database.staticData.OfType<PlotPointData>().Where(record => record is not PlotPointSequenceCollectionData)];
        HashSet<string> own = [.. records.Select(record => record.id)];
        string Qualified(string id) => own.Contains(id) ? $"{prefix}.{id}" : id;

        foreach (PlotPointData record in records) record.SetId(Qualified(record.id));
        foreach (PlotPointSequenceData sequence in records.OfType<PlotPointSequenceData>()) sequence.SetFrames([.. sequence.frameIds.Select(Qualified)]);
        foreach (PlotPointFrameData frame in records.OfType<PlotPointFrameData>()) frame.actionIds = [.. frame.actionIds.Select(Qualified)];
        if (database.sequenceCollection?.data is not { } collection) return;
        foreach ((int index, IPlotPointActivatorData activator) in collection.activators.Index())
            collection.SetActivatorData(Qualified(activator.plotPointActivationConditionId), Qualified(activator.plotPointSequenceId), index);
    }
}
