using System.Numerics;

namespace Lantern;

/// <summary>Looks at the world from the front: decides which part of it fills the screen. Y points up on the screen too.</summary>
public sealed class Camera : Component
{
    private Color _background = Color.Black;

    /// <summary>The camera that was enabled last; null when there is none.</summary>
    public static Camera? Main => DrawOrder.Current.Cameras is [.., var last] ? last : null;

    /// <summary>Half of the height that is seen, in world units.</summary>
    public const float HalfHeight = 5;

    /// <summary>The screen's width divided by its height.</summary>
    public float Aspect => View.ScreenSize.X / View.ScreenSize.Y;

    /// <summary>What is seen where nothing is drawn.</summary>
    public Color Background
    {
        get => _background;
        set
        {
            _background = value;
            DrawOrder.Current.Redraw();
        }
    }

    internal View View => new(new Vector2(Node.Position.X, Node.Position.Y), View.ScreenSize);

    /// <summary>The point of the world, in the camera's own plane, that is seen at this pixel.</summary>
    public Vector3 ScreenToWorld(Vector2 screen) => new(View.ToWorld(screen), Node.Position.Z);

    /// <summary>The pixel, from the lower left corner, where a point of the world is seen.</summary>
    public Vector2 WorldToScreen(Vector3 world) => View.ToScreen(new Vector2(world.X, world.Y));

    /// <summary>Where a point of the world is seen, as a part of the screen: (0, 0) is the lower left corner, (1, 1) the upper right.</summary>
    public Vector2 WorldToView(Vector3 world) => WorldToScreen(world) / View.ScreenSize;

    protected override void OnEnabled()
    {
        DrawOrder.Current.Cameras.Add(this);
        DrawOrder.Current.MarkChanged();
    }

    protected override void OnDisabled()
    {
        DrawOrder.Current.Cameras.Remove(this);
        DrawOrder.Current.MarkChanged();
    }
}
