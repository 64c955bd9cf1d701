namespace Quarn.IoC;

/// <summary>What a binding is found by. Ids are compared by their text.</summary>
public readonly record struct BindIndex(Type type, object? id)
{
    public BindIndex(IBinding binding) : this(binding.contractType, binding.id)
    {
    }

    public bool Equals(BindIndex other) => type == other.type && id?.ToString() == other.id?.ToString();

    public override int GetHashCode() => (type?.GetHashCode() ?? 0) * 397 ^ (id?.ToString()?.GetHashCode() ?? 0);

    public override string ToString() => $"Type: <b>{type?.Name}</b> Id: <b>{id}</b> HashCode: <b>{GetHashCode()}</b>";
}
