using System.Numerics;

namespace UI;

/// <summary>Keeps a thing of the world beside a widget that scrolls, and as large as the interface is.</summary>
public class FollowScrollRect : Component
{
    private const float BaseHeight = 1334;

    private LayoutRect? _targetTransform;
    private Vector3 _positionOffset;
    private float _baseScale = 0.05f;
    private bool _autoRedraw;
    private float _canvasHeight;

    public void SetTargetTransform(FollowScrollParameters parameters)
    {
        _canvasHeight = parameters.canvasHeight;
        _autoRedraw = parameters.redrawEvent is not null;
        if (parameters.redrawEvent is { } scrolled)
        {
            scrolled.Remove(RedrawFromRect);
            scrolled.Add(RedrawFromRect);
        }
        _targetTransform = parameters.target;
        _positionOffset = parameters.positionOffset;
        _baseScale = parameters.baseScale;
        Node.LocalScale = Vector3.One * (BaseHeight / _canvasHeight * _baseScale * parameters.scaleOffset);
    }

    public void RedrawFromRect(Vector2 scrollPosition)
    {
        if (this.Exists() && _targetTransform.Exists()) Node.Position = _targetTransform.Position + _positionOffset;
    }

    protected override void OnFrame()
    {
        if (_autoRedraw) RedrawFromRect(default);
    }

    protected override void OnLateFrame()
    {
        if (_autoRedraw) RedrawFromRect(default);
    }

    public struct FollowScrollParameters()
    {
        public LayoutRect target = null!;
        public float canvasHeight;

        /// <summary>The scroll view's, which moves the thing along with it; null leaves it where it is.</summary>
        public Signal<Vector2>? redrawEvent;
        public Vector3 positionOffset;
        public float scaleOffset;
        public float baseScale;
    }
}
