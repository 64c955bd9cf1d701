using System.Numerics;

namespace Extensions;

public static class TransformExtensions
{
    /// <summary>Where the middle of the thing is in the world.</summary>
    public static Vector2 Center(this Node node)
    {
        Vector3 center = node is LayoutRect rect ? rect.TransformPoint(new Vector3(rect.Rect.Center, 0)) : node.Position;
        return new Vector2(center.X, center.Y);
    }

    /// <summary>The names from the object up to its root.</summary>
    public static string Path(this Node? node, string delimiter)
    {
        if (!node.Exists()) return "Null!";
        return node.Parent is null ? node.Object.Name : node.Object.Name + delimiter + node.Parent.Path(delimiter);
    }
}
