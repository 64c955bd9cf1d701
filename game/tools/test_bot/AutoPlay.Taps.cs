using System.Numerics;

namespace Tools;

// Each of these tells whether a tap happened.
public partial class AutoPlay
{
    private readonly List<Surface> _tapHitResults = [];

    public bool PressButton(string name, string? log = null, bool forceWorldSpace = false) =>
        PressButton(SceneObject.Find(name), log ?? "Pressed button - " + name, forceWorldSpace);

    public bool PressButton(Button? button, string? log = null, bool forceWorldSpace = false) => PressButton(button?.Object, log, forceWorldSpace);

    /// <summary>Taps the object's button, unless it is grey or something covers it.</summary>
    /// <param name="forceWorldSpace">Takes its place in the world for the place on the screen.</param>
    public bool PressButton(SceneObject? obj, string? log = null, bool forceWorldSpace = false)
    {
        if (!obj.Exists() || !obj.ActiveInTree || obj.Get<Button>() is not { Enabled: true } button || !button.IsInteractable()) return false;
        Vector3 point = TapPoint(obj.Node);
        _pointer.Node.Position = point;
        if (PointerInput.Current is not { } input || Camera.Main is not { } camera) return false;

        HitTest.All(forceWorldSpace ? new Vector2(point.X, point.Y) : camera.WorldToScreen(point), _tapHitResults);
        if (_tapHitResults is not [var topmost, ..] || topmost.Object.GetInParents<Button>() != button) return false;
        input.Click(obj);
        if (log is not null) Log(log);
        _nextWildCardButtonPress = GameTime.RealNow + _wildCardButtonDelay;
        return true;
    }

    public bool PressNestedButton(string name, string nestedPath) =>
        PressButton(SceneObject.Find(name)?.Node.Find(nestedPath)?.Object, $"Pressed nested button {name} / {nestedPath}");

    public bool PressComponentButton<T>(Func<T, Button?> buttonGetter, string log) where T : Component =>
        SceneObject.FindAny<T>() is { } found && PressButton(buttonGetter(found), log);

    public bool PressButtonsByTag(string tagName, string? log = null) =>
        SceneObject.FindAllTagged(tagName).Exists(tagged => PressButton(tagged, log ?? "Pressed button with tag " + tagName));

    // Its pivot, moved inwards where that lies at an edge.
    private static Vector3 TapPoint(Node node) => node is LayoutRect { Rect: var area } rect
        ? rect.TransformPoint(new Vector3(Vector2.Clamp(Vector2.Zero, area.Center - area.Size / 4, area.Center + area.Size / 4), 0))
        : node.Position;
}
