namespace Veltrane;

/// <summary>The identity of a playable content: which sets of data make it up.</summary>
public class ContentInfo : IEquatable<ContentInfo>
{
    public string? id;
    public string? sharedDataId;
    public string? staticDataId;
    public string? visualDataId;
    public string? plotPointDataId;

    /// <summary>Id of the content's own record, which is also what the save remembers the content by.</summary>
    public string? contentDataId;

    /// <summary>Takes over every id that the other one sets, save <see cref="id"/>.</summary>
    public void Override(ContentInfo? other)
    {
        if (other == null) return;
        staticDataId = Prefer(other.staticDataId, staticDataId);
        sharedDataId = Prefer(other.sharedDataId, sharedDataId);
        contentDataId = Prefer(other.contentDataId, contentDataId);
        visualDataId = Prefer(other.visualDataId, visualDataId);
        plotPointDataId = Prefer(other.plotPointDataId, plotPointDataId);
    }

    /// <summary>A plain copy, also of a more special kind.</summary>
    public ContentInfo Clone() => new()
    {
        id = id,
        sharedDataId = sharedDataId,
        staticDataId = staticDataId,
        visualDataId = visualDataId,
        plotPointDataId = plotPointDataId,
        contentDataId = contentDataId,
    };

    public override string ToString() =>
        $"ID:({id})\nContent Data ID: ({contentDataId})\nVisual Data ID: ({visualDataId})\nPlot Point Data ID: ({plotPointDataId})";

    /// <summary>Compares all ids but <see cref="staticDataId"/>.</summary>
    public bool Equals(ContentInfo? other) => other is not null
        && id == other.id
        && sharedDataId == other.sharedDataId
        && contentDataId == other.contentDataId
        && visualDataId == other.visualDataId
        && plotPointDataId == other.plotPointDataId;

    public override bool Equals(object? obj) =>
        ReferenceEquals(this, obj) || (obj is ContentInfo other && obj.GetType() == GetType() && Equals(other));

    public override int GetHashCode()
    {
        var hash = id?.GetHashCode() ?? 0;
        foreach (var next in (ReadOnlySpan<string?>)[sharedDataId, contentDataId, visualDataId, plotPointDataId])
            hash = unchecked(hash * 397) ^ (next?.GetHashCode() ?? 0);
        return hash;
    }

    private static string? Prefer(string? theirs, string? ours) => string.IsNullOrEmpty(theirs) ? ours : theirs;
}
