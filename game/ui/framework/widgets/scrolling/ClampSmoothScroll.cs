using System.Numerics;

namespace UI;

/// <summary>Keeps a vertical scroll view from being pulled beyond an end, while the other end may still give.</summary>
public class ClampSmoothScroll : Component
{
    [Authored]
    private ScrollView _scrollRect = null!;

    [Authored(Optional = true)]
    private ScrollDirection _clampDirection = ScrollDirection.Lower;

    private Vector3 _contentPosition;
    private bool _isListening;

    public enum ScrollDirection
    {
        /// <summary>The content can't be pushed up beyond its lower end.</summary>
        Upper = 0,

        /// <summary>The content can't be pulled down beyond its upper end.</summary>
        Lower = 1,
        Both = 2,
    }

    protected override void OnEnabled()
    {
        if (_isListening) return;
        _isListening = true;
        _scrollRect.Changed.Add(Clamp);
    }

    protected override void OnDestroyed()
    {
        if (_isListening) _scrollRect.Changed.Remove(Clamp);
    }

    private void Clamp(Vector2 position)
    {
        _contentPosition = new Vector3(position, 0);
        switch (_clampDirection)
        {
            case ScrollDirection.Upper:
                ClampUpper();
                break;
            case ScrollDirection.Lower:
                ClampLower();
                break;
            case ScrollDirection.Both:
                ClampUpper();
                ClampLower();
                break;
            default:
                Debug.LogException(new ArgumentOutOfRangeException(nameof(_clampDirection), _clampDirection, null));
                break;
        }
    }

    private void ClampUpper()
    {
        if (_contentPosition.Y < 0) _scrollRect.NormalizedPosition = Vector2.Zero;
    }

    private void ClampLower()
    {
        if (_contentPosition.Y > 1) _scrollRect.NormalizedPosition = Vector2.UnitY;
    }
}
