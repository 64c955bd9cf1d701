namespace Lantern;

/// <summary>Decides what is drawn over what: layer, then order, then the nearer one, then the later one in the tree.</summary>
internal readonly record struct SortKey(SortingLayer Layer, int Order, float Depth, int Sequence) : IComparable<SortKey>
{
    public int CompareTo(SortKey other)
    {
        if (Layer != other.Layer)
            return Layer.CompareTo(other.Layer);
        if (Order != other.Order)
            return Order.CompareTo(other.Order);
        return Depth != other.Depth ? other.Depth.CompareTo(Depth) : Sequence.CompareTo(other.Sequence);
    }
}
