using System.Numerics;
using Localization;
using Quarn.Framework;
using Quarn.Implementation;

namespace Quarn.Tools;

public delegate void ActorSelectedHandler(PlotPointBaseActor actor);

/// <summary>Assembles one tutorial sequence at a time, as a working copy in memory. Every change shows at once.</summary>
public partial class PlotPointEditor : Component
{
    private static readonly Dictionary<Type, PlotPointLayer> _actorDataLayerDict = new()
    {
        [typeof(PlotPointImageActorData)] = PlotPointLayer.Midground,
        [typeof(PlotPointSpeechBubbleActorData)] = PlotPointLayer.Foreground,
        [typeof(PlotPointTextActorData)] = PlotPointLayer.Foreground,
    };

    [Authored]
    private EditorPlotPointController _controller = null!;

    [Authored]
    private ContextController _contextController = null!;

    /// <summary>The ids of a working copy's frames, with "{sequence}" and "{index}".</summary>
    [Authored]
    private string _frameFormat = null!;

    /// <summary>How many digits a frame's number has.</summary>
    [Authored]
    private int _framePadding;

    /// <summary>Where the words of speech bubbles come from.</summary>
    [Authored]
    private string _phrases = null!;

    public event ActorSelectedHandler? onActorSelected;

    public EditorPlotPointController controller => _controller;

    public PlotPointEditorDataProvider dataProvider { get; } = new();

    public PlotPointBaseActor? selectedActor { get; private set; }

    public string sequenceSavePath { get; private set; } = "";

    private PlotPointSequenceData Sequence => (PlotPointSequenceData)_controller.activeSequence!;

    public string FrameNumber(int number) => number.ToString().PadLeft(_framePadding, '0');

    /// <summary>Shows a copy: the sequence itself and its frames stay as they are.</summary>
    public void LoadSequence(IPlotPointSequenceData sequence, int frameIndex) => Edit(CloneSequence(sequence, sequence.id), frameIndex);

    public void ReloadSequence() => _controller.LoadSequence(Sequence, Math.Min(_controller.currentFrameIndex, Sequence.frameIds.Length - 1));

    /// <summary>Begins one without a name, with an empty frame.</summary>
    public void NewSequence()
    {
        var sequence = new PlotPointSequenceData();
        var frame = PlotPointFrameData.Create();
        sequence.AddFrame(frame.id, 0);
        dataProvider.AddWorkingData<IPlotPointFrameData>(frame);
        Edit(sequence, 0);
        sequenceSavePath = "";
    }

    public void CopyFrame(int frameIndex)
    {
        IPlotPointFrameData copy = CloneFrame(dataProvider.GetData<IPlotPointFrameData>(Sequence.frameIds[frameIndex])!, Chance.NewId().ToString());
        ChangeSequence(sequence => sequence.AddFrame(copy.id, frameIndex + 1));
    }

    public void DeleteFrame(int frameIndex) => ChangeSequence(sequence => sequence.DeleteFrame(frameIndex));

    public void ShiftFrameLeft(int frameIndex) => ChangeSequence(sequence => sequence.DecrementFrameOrder(frameIndex));

    public void ShiftFrameRight(int frameIndex) => ChangeSequence(sequence => sequence.IncrementFrameOrder(frameIndex));

    /// <summary>Those that the game's tutorials use.</summary>
    public List<Template> GetAllSceneryPrefabs() =>
        [.. dataProvider.GetAllBaseData<IPlotPointFrameData>().OfType<PlotPointFrameData>().Select(frame => frame.sceneryPrefab).OfType<Template>().Distinct()];

    public void SwapScenery(Template sceneryPrefab) => ChangeFrame(frame => frame.SetScenery(sceneryPrefab));

    /// <summary>Adds it where the view has been panned to.</summary>
    public void AddActor<T>() where T : PlotPointBaseActorData, new()
    {
        var actor = new T();
        actor.SetPosition(-_controller.panContainer.LocalPosition.AsVector2());
        if (_actorDataLayerDict.TryGetValue(typeof(T), out PlotPointLayer layer)) actor.SetLayerValues(layer, actor.layerOffset);
        ChangeFrame(frame => frame.AddActor(actor));
    }

    public void DeleteActor(PlotPointBaseActor actor) => ChangeFrame(frame => frame.DeleteActor(actor.data));

    public void ClearActors() => ChangeFrame(frame => frame.ClearActors());

    public void SelectActor(PlotPointBaseActor? actor)
    {
        if (!actor.Exists()) return;
        selectedActor = actor;
        onActorSelected?.Invoke(actor);
    }

    public void AddAction(IPlotPointActionData actionData) => ChangeFrame(frame => frame.AddAction(actionData.id, frame.actionIds.Length));

    public void ClearActions() => ChangeFrame(frame => frame.ClearActions());

    public IPlotPointSequenceCollectionData? GetCollectionForSequence(string sequenceId) =>
        Array.Find(dataProvider.GetAllBaseData<IPlotPointSequenceCollectionData>(), collection => collection.Contains(sequenceId));

    /// <summary>The copy is working data.</summary>
    public IPlotPointFrameData CloneFrame(IPlotPointFrameData source, string id)
    {
        var copy = new PlotPointFrameData((PlotPointFrameData)source) { id = id };
        dataProvider.AddWorkingData<IPlotPointFrameData>(copy);
        return copy;
    }

    /// <summary>A copy with numbered frames of its own.</summary>
    public PlotPointSequenceData CloneSequence(IPlotPointSequenceData source, string id)
    {
        string FrameId(int index) => _frameFormat.Replace("{sequence}", id).Replace("{index}", FrameNumber(index));

        var copy = new PlotPointSequenceData(source) { id = id };
        copy.SetFrames([.. dataProvider.GetData<IPlotPointFrameData>(source.frameIds).Select((frame, index) => CloneFrame(frame, FrameId(index)).id)]);
        return copy;
    }

    protected override void OnStarted()
    {
        Translator.LoadTranslation(PhraseFiles.Game.Load(_phrases), "EN");
        AuthoredPlotPoints.AddTo(dataProvider);
        _controller.Initialize(Get<IEngineEventListener>()!, dataProvider);
    }

    private void Edit(PlotPointSequenceData sequence, int frameIndex)
    {
        _controller.LoadSequence(sequence, frameIndex);
        _contextController.defaultContext = ContextType.Edit;
    }

    private void ChangeSequence(Action<PlotPointSequenceData> change)
    {
        change(Sequence);
        ReloadSequence();
    }

    private void ChangeFrame(Action<PlotPointFrameData> change)
    {
        change(_controller.CurrentFrame);
        ReloadSequence();
    }
}
