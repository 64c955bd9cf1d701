using System.Numerics;

namespace Quarn.Implementation;

/// <summary>The way of a tutorial's view to another place: slow at both ends.</summary>
internal readonly record struct Pan(Node View, Vector2 Start, Vector2 End)
{
    public static Pan From(Node view, Vector2 end) => new(view, view.LocalPosition.AsVector2(), end);

    public static string Describe(Vector2 end, float seconds) => seconds == 0 ? $"Cut to ({end.X},{end.Y})" : $"Pan to ({end.X},{end.Y}) in {seconds} Seconds";

    /// <param name="share">Of the time, from 0 to 1.</param>
    public void MoveTo(float share)
    {
        float eased = share < 0.5f ? 2 * share * share : 1 - 2 * (1 - share) * (1 - share);
        View.LocalPosition = new Vector3(Vector2.Lerp(Start, End, eased), 0);
    }
}
