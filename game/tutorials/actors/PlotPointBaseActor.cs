/*
 * Base of the actors that show records. Set stores the record, places the object and lets the
 * subclass draw through Show; Clear only hides it, so that a later Set can bring it back with
 * another record.
 */
using System.Numerics;
using Quarn.Framework;

namespace Quarn.Implementation;

public delegate void BaseActorDataSetHandler(IPlotPointActorData actorData);

public abstract class PlotPointBaseActor : Component, IPlotPointActor
{
    private const int NAME_MAX_LENGTH = 32;

    [Authored]
    private PlotPointLayerResolver _layerResolver = null!;

    /// <summary>Raised when it shows a record.</summary>
    public event BaseActorDataSetHandler? onBaseActorDataSet;

    public IPlotPointActorData data { get; private set; } = null!;

    public void Set(IPlotPointActorData actorData)
    {
        var record = (PlotPointBaseActorData)(data = actorData);
        Object.SetActive(true);
        _layerResolver.Set(record.layer, record.layerOffset);
        (Node.LocalPosition, Node.LocalEulerAngles, Node.LocalScale) = (record.position, record.rotation, record.scale);
        Show();
        // Raised last, so that listeners find the actor placed and drawn.
        onBaseActorDataSet?.Invoke(record);
    }

    public void Clear()
    {
        // The record stays in data, where the pool reads its type and ShouldReuse compares against
        // it.
        Object.SetActive(false);
        SetName("RELEASED");
    }

    /// <summary>Whether it could show that record with little change.</summary>
    public abstract bool ShouldReuse(IPlotPointActorData actorData);

    /// <summary>In the world.</summary>
    public virtual Vector2 GetPosition() => Node.Position.AsVector2();

    public virtual Vector2 GetDimensions() => Vector2.Zero;

    /// <summary>
    /// An offset of 3 adds " + 3" to the layer's name, -2 adds " - 2" and 0 adds nothing.
    /// </summary>
    public string GetLayerText() => $"{_layerResolver.layer}{_layerResolver.layerOffset: + 0; - 0;''}";

    /// <summary>Shows what is particular to its kind of record.</summary>
    protected abstract void Show();

    protected void SetName(string? text)
    {
        text ??= "Unset";
        Object.Name = $"{GetType().Name} ({(text.Length > NAME_MAX_LENGTH ? text[..NAME_MAX_LENGTH].TrimEnd() + "..." : text)})";
    }
}
