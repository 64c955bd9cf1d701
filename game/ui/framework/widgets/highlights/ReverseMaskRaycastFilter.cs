using System.Numerics;

namespace UI;

/// <summary>Lets taps through its object where the cut-out is: they reach the control behind.</summary>
public class ReverseMaskRaycastFilter : Component, ITapFilter
{
    [Authored(Optional = true)]
    private ReverseMask? _reverseMask;

    public ReverseMask? ReverseMask
    {
        get => _reverseMask;
        set => _reverseMask = value;
    }

    /// <summary>Whether the object takes a tap there.</summary>
    public bool IsRaycastLocationValid(Vector2 screenPosition, Camera camera)
    {
        if (!ActiveAndEnabled || _reverseMask is not { ActiveAndEnabled: true } mask) return true;
        Vector3 point = mask.Rect.InverseTransformPoint(camera.ScreenToWorld(screenPosition));
        return !mask.Rect.Rect.Contains(new Vector2(point.X, point.Y));
    }

    bool ITapFilter.TakesTap(Vector2 screen) => Camera.Main is not { } camera || IsRaycastLocationValid(screen, camera);
}
