namespace Veltrane;

/// <summary>Base of the visual records. Each has a slot in its database, by which its entity finds it.</summary>
public abstract class VisualRecord : IVisualData
{
    public abstract string id { get; }

    public abstract void Override(IVisualData overrideVisuals);

    /// <summary>A record of its own that an event can change; art and templates are shared.</summary>
    public virtual VisualRecord Copy() => (VisualRecord)MemberwiseClone();

    protected static string? Prefer(string? theirs, string? ours) => string.IsNullOrEmpty(theirs) ? ours : theirs;

    protected static Named<T> Prefer<T>(Named<T> theirs, Named<T> ours) where T : class => theirs.Exists ? theirs : ours;
}
