using System.Collections;
using System.Numerics;

namespace UI;

/// <summary>Knows the named places of the scroll view on the same object, which scrolls vertically, and brings them into view.</summary>
public class AnchorHandler : Component
{
    [Authored(Optional = true)]
    private bool autoInitialize = true;

    [Authored(Optional = true)]
    private List<Anchor> _anchors = [];

    /// <summary>The seconds that a smooth scroll takes.</summary>
    [Authored(Optional = true)]
    private float scrollTime = 1;

    /// <summary>The scroll view's own viewport if it isn't set.</summary>
    [Authored(Optional = true)]
    private LayoutRect? viewPort;

    [Authored(Optional = true)]
    private float marginTop;

    [Authored(Optional = true)]
    private float marginBottom;

    /// <summary>How high in the viewport an anchor comes to rest, as a share of its height.</summary>
    [Authored(Optional = true)]
    private float anchorViewPosition = 0.5f;

    private readonly Dictionary<string, Anchor> _anchorLookup = [];
    private ScrollView _scrollRect = null!;
    private LayoutRect _contentRectTransform = null!;
    private int _runningScrolls;
    private bool _flippedScrolling;
    private string? _anchorToScrollTo;

    public IReadOnlyDictionary<string, Anchor> Anchors => _anchorLookup;

    /// <summary>One less than there are anchors.</summary>
    public int AnchorCount => _anchors.Count - 1;

    public bool Initialized { get; private set; }

    public bool IsScrolling => _runningScrolls > 0;

    /// <summary>From 0 at the bottom to 1 at the top.</summary>
    public float normalizedPosition => _scrollRect.VerticalPosition;

    public bool isInverted => MathF.Abs(_scrollRect.Content.Pivot.Y) < 0.1f;

    /// <summary>The content's height without its margins.</summary>
    public float normalizedHeight => _contentRectTransform.Height - marginTop - marginBottom;

    public void Initialize()
    {
        if (Initialized) return;
        _scrollRect = Get<ScrollView>()!;
        _contentRectTransform = _scrollRect.Content;
        float pivot = _contentRectTransform.Pivot.Y;
        if (MathF.Abs(pivot - 1) < 0.01f) _flippedScrolling = true;
        else if (MathF.Abs(pivot) < 0.01f) _flippedScrolling = false;
        else Debug.LogError("Anchor system only supports content with a Y pivot of 0 or 1, not something in between!");
        foreach (Anchor anchor in _anchors) _anchorLookup.TryAdd(anchor.Name, anchor);
        if (!string.IsNullOrEmpty(_anchorToScrollTo)) GoToAnchor(_anchorToScrollTo);
        Initialized = true;
    }

    /// <summary>An anchor that is already known changes nothing; of two with one name the later one is found.</summary>
    public void AddAnchor(Anchor anchor)
    {
        if (_anchors.Contains(anchor)) return;
        _anchors.Add(anchor);
        _anchorLookup[anchor.Name] = anchor;
    }

    public void RemoveAnchor(Anchor anchor) => _anchorLookup.Remove(anchor.Name);

    public void ClearAnchors()
    {
        _anchors.Clear();
        _anchorLookup.Clear();
    }

    public SceneObject? GetObjectAtAnchor(string anchorId) =>
        _anchorLookup.TryGetValue(anchorId, out Anchor? anchor) && anchor.Exists() ? anchor.Object : null;

    public string AnchorName(int index) =>
        index >= 0 && index < _anchorLookup.Count ? _anchorLookup.Keys.ElementAt(index) : "Index out of range";

    /// <summary>Scrolls to the anchor; before the handler was first active, as soon as it is.</summary>
    public void GoToAnchor(string anchorId, Action? onCompleteCallback = null)
    {
        _anchorToScrollTo = anchorId;
        if (ActiveAndEnabled) GoToAnchor(anchorId, anchorViewPosition, onCompleteCallback);
    }

    public void GoToAnchor(string anchorId, float anchorViewPositionInScreen, Action? onCompleteCallback = null)
    {
        if (!_anchorLookup.TryGetValue(anchorId, out Anchor? anchor))
        {
            Debug.LogWarning("Couldn't find Anchor ID " + anchorId);
            return;
        }
        GoToAnchor(anchor, anchorViewPositionInScreen, onCompleteCallback);
        _anchorToScrollTo = null;
    }

    public void GoToAnchor(Anchor anchor, Action? onCompleteCallback = null) => GoToAnchor(anchor, anchorViewPosition, onCompleteCallback);

    public void GoToAnchor(Anchor anchor, float anchorViewPositionInScreen, Action? onCompleteCallback = null)
    {
        _contentRectTransform = _scrollRect.Content;
        StartRoutine(ScrollTo(AnchorPosition(anchor, anchorViewPositionInScreen), onCompleteCallback));
    }

    public void GoToPosition(float verticalNormalizedPosition) => StartRoutine(ScrollTo(verticalNormalizedPosition, null));

    /// <summary>The scroll view's vertical position that shows the anchor where it comes to rest.</summary>
    public float AnchorPosition(Anchor anchor) => AnchorPosition(anchor, anchorViewPosition);

    public float AnchorPosition(Anchor anchor, float anchorViewPositionInScreen) =>
        MathF.Min(1, MathF.Abs(VerticalScrollPosition(RelativePosition(anchor.RectTransform), anchorViewPositionInScreen)));

    /// <summary>Where the rectangle is, as the content sees it.</summary>
    public Vector3 RelativePosition(LayoutRect rect) => _contentRectTransform.InverseTransformPoint(rect.Position);

    public float VerticalScrollPosition(Vector3 targetPosition, float anchorViewPositionInScreen)
    {
        float view = (viewPort ?? _scrollRect.Viewport).Height;
        float hidden = normalizedHeight - view;
        // Content that is as high as the viewport has only one position.
        if (hidden == 0) return _flippedScrolling ? 1 : 0;
        float shift = view * anchorViewPositionInScreen;
        float position = _flippedScrolling ? (targetPosition.Y + shift) / hidden + 1 : (targetPosition.Y - shift) / hidden;
        return Math.Clamp(position, 0, 1);
    }

    protected override void OnStarted()
    {
        if (autoInitialize) Initialize();
    }

    protected override void OnDisabled() => _anchorToScrollTo = null;

    /// <summary>Closes a growing part of what is left of the way, so that whatever else moves the view has its say.</summary>
    private IEnumerator ScrollTo(float target, Action? onComplete)
    {
        _runningScrolls++;
        try
        {
            for (var stretch = new GameStretch(scrollTime); !stretch.IsOver;)
            {
                _scrollRect.VerticalPosition = float.Lerp(_scrollRect.VerticalPosition, target, Ease.InOut.Apply(stretch.Share));
                yield return null;
            }
        }
        finally
        {
            _runningScrolls--;
        }
        onComplete?.Invoke();
    }
}
