/*
 * Holds an actor's placement as plain values and makes actors from it: CreateActor copies the
 * template kept for the actor type and at once has the copy show this record.
 */
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

/// <summary>Where an actor stands.</summary>
public abstract class PlotPointBaseActorData : IPlotPointActorData
{
    private Vector2 _position, _scale = Vector2.One;
    private Vector3 _rotation;
    private PlotPointLayer _layer;
    private int _layerOffset;

    public Vector3 position => new(_position, 0);

    public Vector3 scale => new(_scale, 1);

    public Vector3 rotation => _rotation;

    public PlotPointLayer layer => _layer;

    public int layerOffset => _layerOffset;

    public abstract IPlotPointActor CreateActor(Node parent);

    /// <summary>
    /// A shallow copy: position, scale and layer become separate, but an object held by a subclass,
    /// such as a dictionary, is shared by both records.
    /// </summary>
    public IPlotPointActorData Clone() => (IPlotPointActorData)MemberwiseClone();

    public void SetLayerValues(PlotPointLayer layer, int offset) => (_layer, _layerOffset) = (layer, offset);

    /// <summary>
    /// Overwrites the placement in the target and leaves the fields of its subclass alone.
    /// </summary>
    public void CloneBaseValues(PlotPointBaseActorData target) =>
        (target._position, target._scale, target._rotation, target._layer, target._layerOffset) = (_position, _scale, _rotation, _layer, _layerOffset);

    public void SetPosition(Vector2 position) => _position = position;

    public void SetScale(Vector2 scale) => _scale = scale;
}

/// <summary>A record whose actors are copies of one template.</summary>
public abstract class PlotPointActorData<TActor> : PlotPointBaseActorData where TActor : PlotPointBaseActor
{
    /// <summary>The controller sets it.</summary>
    public static Template? prototype
    {
        get => ProcessState.Of<State>().Prototype;
        set => ProcessState.Of<State>().Prototype = value;
    }

    public override IPlotPointActor CreateActor(Node parent)
    {
        // The prototype must be set before the first actor is made; nothing here checks for null.
        TActor actor = prototype!.Create<TActor>(parent);
        actor.Set(this);
        return actor;
    }

    /// <summary>
    /// Nested in a generic class, so it is a different type for each TActor, and their templates
    /// stay apart.
    /// </summary>
    private sealed class State
    {
        public Template? Prototype;
    }
}
