namespace Lantern;

/// <summary>
/// What something wants along one axis: never less than the minimum, the preferred size when there is room,
/// and of what is left a share in proportion to its flexible part. A negative number is no opinion.
/// </summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    public static readonly LayoutSize None = new(-1, -1, -1);
}
