using System.Numerics;

namespace UI;

/// <summary>Shrinks something on low screens.</summary>
public class TransformScalar : Component
{
    /// <summary>The height at which everything has its full size.</summary>
    private const float FullHeight = 1334;

    [Authored]
    private LayoutRect referenceTransform = null!;

    [Authored]
    private Node targetTransform = null!;

    [Authored(Optional = true)]
    private float maxRatio = 1;

    protected override void OnEnabled() =>
        targetTransform.LocalScale = new Vector3(MathF.Min(referenceTransform.Height / FullHeight, maxRatio));
}
