using System.Collections;
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

public class PlotPointFrameData : PlotPointData, IPlotPointFrameData
{
    /// <summary>Playback doesn't read it.</summary>
    public string? activationConditionId;

    private bool _hideLetterbox;
    private Veltrane.Named<Template> _sceneryPrefab;
    private Vector2 _panPosition;
    private string[] _actionIds = [];
    private List<PlotPointImageActorData> _imageActorData = [];
    private List<PlotPointTextActorData> _textActorData = [];
    private List<PlotPointSpeechBubbleActorData> _speechBubbleActorData = [];

    public PlotPointFrameData()
    {
    }

    /// <summary>The same picture under a new id, with actors of its own.</summary>
    public PlotPointFrameData(PlotPointFrameData other)
    {
        id = NewId();
        (_hideLetterbox, _sceneryPrefab, _panPosition, _actionIds) = (other._hideLetterbox, other._sceneryPrefab, other._panPosition, [.. other._actionIds]);
        foreach (IPlotPointActorData actor in other.actors) AddActor(actor.Clone());
    }

    public bool hideLetterbox => _hideLetterbox;

    /// <summary>What stands behind the actors; null leaves the game in view.</summary>
    public Template? sceneryPrefab => _sceneryPrefab;

    public Vector2 panPosition => _panPosition;

    public string[] actionIds
    {
        get => _actionIds;
        set => _actionIds = value;
    }

    public IPlotPointActorData[] actors => CombineActors();

    public static PlotPointFrameData Create() => new() { id = NewId() };

    public IPlotPointActorData[] CombineActors() => [.. _imageActorData, .. _textActorData, .. _speechBubbleActorData];

    public void SetScenery(Template? scenery) => _sceneryPrefab = scenery;

    public void SetPanPosition(Vector2 position) => _panPosition = position;

    public void AddActor(IPlotPointActorData actorData) => ListOf(actorData).Add(actorData);

    public void DeleteActor(IPlotPointActorData actorData) => ListOf(actorData).Remove(actorData);

    public void AddAction(string actionId, int index) => _actionIds = Insert(_actionIds, actionId, index);

    public void ClearActions() => _actionIds = [];

    public void ClearActors() => (_imageActorData, _textActorData, _speechBubbleActorData) = ([], [], []);

    private IList ListOf(IPlotPointActorData actorData) => actorData switch
    {
        PlotPointImageActorData => _imageActorData,
        PlotPointTextActorData => _textActorData,
        _ => _speechBubbleActorData,
    };
}

public class PlotPointFrameDataAsset : PlotPointDataAsset<PlotPointFrameData>;
