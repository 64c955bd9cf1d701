/*
 * Turns a frame's record into what is on the stage: Show sets letterbox, scenery, pan position and
 * actors in turn, then decides whether to fade. Scenery and actors are pooled and used again from
 * frame to frame, until ClearStage destroys them and empties both pools. Actor records draw on
 * shared prototypes, so PublishPrototypes belongs before the first Show.
 */
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

// What a frame looks like: scenery, letterbox and actors.
public abstract partial class BasePlotPointController
{
    private const float FadeSeconds = 0.5f;

    [Authored]
    protected Template _imageActor = null!;

    [Authored]
    protected Template _textActor = null!;

    [Authored]
    protected Template _speechBubbleActor = null!;

    [Authored]
    protected Node _panContainer = null!;

    [Authored]
    protected Node _sceneryRoot = null!;

    [Authored]
    protected Node _actorRoot = null!;

    [Authored(Optional = true)]
    protected SceneObject? _letterbox;

    [Authored(Optional = true)]
    protected Fader? _fader;

    private readonly PlotPointActorPool _actorPool = new();
    private readonly Dictionary<string, SceneObject> _sceneryPool = [];
    private Tween? _fade;
    /// <summary>
    /// True from the start of a fade, so that successive frames with visible scenery fade in just
    /// once.
    /// </summary>
    private bool _fadedIn;

    public Node panContainer => _panContainer;

    protected override void OnCreated() => _fader?.Alpha = 0;

    protected override void OnDisabled()
    {
        // Cut short, it would leave the next sequence half faded.
        if (_fade is not { IsRunning: true }) return;
        _fade.Stop();
        // Stopping leaves the alpha halfway; with this reset, the next visible scenery fades again
        // from 0.
        _fadedIn = false;
    }

    /// <summary>Lets the actors' records make their actors from this controller's templates.</summary>
    protected void PublishPrototypes()
    {
        // Set on the record types, not on one record, so the controller that published last
        // supplies the templates.
        PlotPointImageActorData.prototype = _imageActor;
        PlotPointTextActorData.prototype = _textActor;
        PlotPointSpeechBubbleActorData.prototype = _speechBubbleActor;
    }

    protected void SetLetterbox(bool show) => _letterbox?.SetActive(show);

    protected void SetPanPosition(Vector2 position) => _panContainer.LocalPosition = new Vector3(position, 0);

    protected void SetScenery(Template? scenery)
    {
        // The old one goes first: its going undoes what a dimmer's coming does.
        foreach ((string name, SceneObject pooled) in _sceneryPool)
        {
            if (name != scenery?.Id) pooled.SetActive(false);
        }
        if (scenery is null) return;
        // Scenery is pooled by template id, so a frame that returns to an earlier one switches it
        // on again instead of creating it.
        if (_sceneryPool.TryGetValue(scenery.Id, out SceneObject? shown)) shown.SetActive(true);
        else _sceneryPool[scenery.Id] = scenery.Create(_sceneryRoot);
    }

    protected void SetActors(IPlotPointActorData[] actorData)
    {
        // Has to come first: it fills the pool from which the new records then draw.
        ReleaseActors();
        foreach (IPlotPointActorData record in actorData)
        {
            if (_actorPool.GetActor(record) is { } actor) actor.Set(record);
            else record.CreateActor(_actorRoot);
        }
    }

    protected void ReleaseActors()
    {
        foreach (Node child in _actorRoot)
        {
            if (!child.Object.Active || child.Object.Get<PlotPointBaseActor>() is not { } actor) continue;
            actor.Clear();
            _actorPool.AddActor(actor);
        }
    }

    private void Show(PlotPointFrameData frame)
    {
        Template? scenery = frame.sceneryPrefab;
        // Either the frame or the scenery's id can hide the letterbox: an id such as "TownOpaque"
        // does, "TownOpaqu" doesn't. Without scenery only the frame decides.
        SetLetterbox(!frame.hideLetterbox && scenery?.Id.Contains("Opaque") != true);
        SetScenery(scenery);
        SetPanPosition(frame.panPosition);
        SetActors(frame.actors);
        // Holds for no scenery, for a template without PlotPointScenery and for a fully
        // transparent one; each resets the flag, so the next visible scenery fades in anew.
        if (scenery?.Peek<PlotPointScenery>() is not { FullyTransparent: false }) _fadedIn = false;
        else if (!_fadedIn && _fader is not null) FadeIn(_fader);
    }

    private void FadeIn(Fader fader)
    {
        // Two running fades would both write the same alpha.
        _fade?.Stop();
        _fade = Tween.To(this, 0, 1, FadeSeconds, Ease.Out, alpha => fader.Alpha = alpha);
        _fadedIn = true;
    }

    private void ClearStage()
    {
        _fadedIn = false;
        foreach (Node child in _sceneryRoot.Children.Concat(_actorRoot.Children))
        {
            // It lasts until the frame ends, and another sequence may begin before that.
            child.Object.SetActive(false);
            child.Object.Destroy();
        }
        // The pooled objects are being destroyed, so a later frame must not find them here.
        _actorPool.Clear();
        _sceneryPool.Clear();
    }
}
