using System.Collections;
using System.Numerics;
using UI;

namespace ScrollExtension.Core;

/// <summary>
/// Lets a scroll view show a long list whose rows exist only while they are seen. The data is the controller's;
/// when it changes, call <see cref="ReloadData"/>.
/// </summary>
public class ScrollRectExtension : Component
{
    private const float SmoothJumpSeconds = 0.2f;

    /// <summary>A smooth jump begins so many rows from its goal.</summary>
    private const int SmoothJumpRows = 3;

    [Authored]
    private ScrollView scrollRect = null!;

    /// <summary>The one on the same object if it isn't set.</summary>
    [Authored(Optional = true)]
    private ScrollViewControllerBase? controller;

    [Authored]
    private ScrollExtensionContent scrollContent = null!;

    [Authored(Optional = true)]
    private Direction direction;

    private readonly CellOffsets _cells = new();
    private ICellViewPool? _pool;
    private int _activeStartCellIndex, _activeEndCellIndex;
    private float _scrollPosition;
    private bool _isSetUp, _needToReload, _needToRefresh;

    public enum Direction
    {
        Vertical = 0,
        Horizontal = 1,
    }

    /// <summary>Where in the view a row comes to stand.</summary>
    public enum Alignment
    {
        TopOrLeft = 0,
        Center = 1,
        BottomOrRight = 2,
    }

    public ScrollView ScrollRect => Require(scrollRect, "Scroll Rect");

    public ScrollViewControllerBase Controller => Require(controller ??= Get<ScrollViewControllerBase>(), "Scroll controller");

    public ScrollExtensionContent ScrollContent => Require(scrollContent, "Content");

    public ICellViewPool Pool => _pool ??= new CellViewPool(ScrollRect.Content);

    public bool Vertical => direction == Direction.Vertical;

    public bool Horizontal => direction == Direction.Horizontal;

    public int DataCount => Controller.GetDataCount();

    public float ContentSize => ScrollRect.Content.SizeAlong(Axis);

    /// <summary>How much of the list is seen at once.</summary>
    public float ScrollRectSize => ScrollRect.Viewport.SizeAlong(Axis);

    /// <summary>How far the list can be scrolled.</summary>
    public float ScrollSize => MathF.Max(0, ContentSize - ScrollRectSize);

    public float Spacing
    {
        get => ScrollContent.Spacing;
        set => Change(ScrollContent.Spacing = value);
    }

    public float PaddingTop
    {
        get => ScrollContent.FrontPadding;
        set => Change(ScrollContent.FrontPadding = value);
    }

    public float PaddingBottom
    {
        get => ScrollContent.BackPadding;
        set => Change(ScrollContent.BackPadding = value);
    }

    public float UpperSize
    {
        get => ScrollContent.FrontSize;
        set => Change(ScrollContent.FrontSize = value);
    }

    public float BottomSize
    {
        get => ScrollContent.BackSize;
        set => Change(ScrollContent.BackSize = value);
    }

    /// <summary>How far the list is scrolled from its start.</summary>
    public float ScrollPosition
    {
        get => _scrollPosition;
        set
        {
            if (!IsAllowed(ref value)) ScrollRect.StopMovement();
            // Since the view last told where it is, somebody else may have moved it.
            if (MathF.Max(MathF.Abs(value - _scrollPosition), MathF.Abs(value - PositionOf(ScrollRect.NormalizedPosition))) <= 0.01f) return;
            _scrollPosition = value;
            _needToRefresh = true;
            NormalizedScrollPosition = ScrollSize > 0 ? value / ScrollSize : 0;
        }
    }

    /// <summary>Set from 0 at the start of the list to 1 at its end; read as the scroll view has it, which counts from the bottom.</summary>
    public float NormalizedScrollPosition
    {
        get => Vertical ? ScrollRect.VerticalPosition : ScrollRect.HorizontalPosition;
        set
        {
            if (Vertical) ScrollRect.VerticalPosition = 1 - value;
            else ScrollRect.HorizontalPosition = value;
        }
    }

    private Axis Axis => Vertical ? Axis.Vertical : Axis.Horizontal;

    /// <summary>Measures the list and shows its start.</summary>
    public void Initialize() => Resize(0);

    /// <summary>Fills all rows anew and scrolls to that part of the list, from 0 to 1.</summary>
    public void ReloadData(float normalizedPosition = 0)
    {
        _needToReload = false;
        ReturnRows(0, -1);
        Resize(normalizedPosition);
    }

    public bool CanJumpTo(int dataIndex) => dataIndex >= 0 && dataIndex < DataCount;

    public void JumpTo(int dataIndex, Alignment align) => ScrollPosition = GetCellPosition(dataIndex, align);

    /// <summary>False, with a warning, when there is no such entry.</summary>
    public bool TryJumpTo(int dataIndex, Alignment align)
    {
        if (!CheckJump(dataIndex)) return false;
        JumpTo(dataIndex, align);
        return true;
    }

    /// <summary>As <see cref="TryJumpTo"/>, but the last few rows are seen going by.</summary>
    public bool TryJumpSmoothTo(int dataIndex, Alignment align, Action? onComplete = null)
    {
        if (!CheckJump(dataIndex)) return false;
        if (_cells.Count == 0) ReloadData();
        StartRoutine(JumpSmoothTo(dataIndex, align, SmoothJumpSeconds, onComplete));
        return true;
    }

    /// <summary>The scroll position at which the row stands there. Indices beyond either end count on from the other one.</summary>
    public float GetCellPosition(int dataIndex, Alignment align)
    {
        if (_cells.Count == 0) return 0;
        int index = Wrap(dataIndex);
        float part = PartOf(align);
        float position = _cells.StartOf(index) + part * (_cells.SizeOf(index) - ScrollRectSize);
        return ScrollRect.Movement == ScrollMovement.Unrestricted ? position : Math.Clamp(position, 0, ScrollSize);
    }

    /// <summary>The entry that stands there now; -1 when there is none.</summary>
    public int GetActiveIndex(Alignment align) =>
        _cells.Count == 0 ? -1
        : _scrollPosition < 1 ? 0
        : _scrollPosition > ScrollSize - 1 ? _cells.Count - 1
        : _cells.IndexAt(_scrollPosition + PartOf(align) * ScrollRectSize);

    protected override void OnCreated() => SetUp();

    protected override void OnLateFrame()
    {
        if (_needToReload) ReloadData();
        if (_needToRefresh) RefreshVisibleRange();
    }

    protected override void OnDestroyed() => scrollRect.Changed.Remove(TakePosition);

    private static float PartOf(Alignment align) => (int)align / 2f;

    private static T Require<T>(T? part, string name) where T : Component
    {
        if (part is null) Debug.LogError($"[Scroll Rect Extension] {name} component is null.");
        return part!;
    }

    private int Wrap(int index) => (index % _cells.Count + _cells.Count) % _cells.Count;

    /// <summary>Whether the list may be scrolled there; otherwise the position becomes the next one that is allowed.</summary>
    private bool IsAllowed(ref float position)
    {
        if (_cells.Count == 0) return true;
        float wanted = position;
        position = Math.Clamp(position, -ScrollRectSize, _cells.StartOf(_cells.Count - 1) + ScrollRectSize);
        return position == wanted;
    }

    private void Change(float _) => _needToReload = true;

    /// <summary>Hangs the content at the start of the view. Its data may be there before it is first active.</summary>
    private void SetUp()
    {
        if (_isSetUp) return;
        _isSetUp = true;
        (ScrollRect.Vertical, ScrollRect.Horizontal) = (Vertical, Horizontal);
        LayoutRect content = ScrollRect.Content;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = Vertical
            ? (Vector2.UnitY, Vector2.One, new Vector2(0.5f, 1))
            : (Vector2.Zero, Vector2.UnitY, new Vector2(0, 0.5f));
        content.OffsetMin = content.OffsetMax = Vector2.Zero;
        (content.LocalEulerAngles, content.LocalScale) = (Vector3.Zero, Vector3.One);
        ScrollRect.Changed.Add(TakePosition);
    }

    private void Resize(float normalizedPosition)
    {
        SetUp();
        _cells.Measure(DataCount, LengthOf, Spacing, PaddingTop);
        if (_cells.Count > 0) ScrollRect.Content.SetSize(Axis, _cells.End + PaddingBottom);
        _scrollPosition = ScrollSize * normalizedPosition;
        NormalizedScrollPosition = normalizedPosition;
        RefreshVisibleRange();
    }

    private float LengthOf(int dataIndex)
    {
        Vector2 size = Controller.GetCellViewSize(dataIndex);
        return Vertical ? size.Y : size.X;
    }

    private float PositionOf(Vector2 normalized) => (Vertical ? 1 - normalized.Y : normalized.X) * ScrollSize;

    private void TakePosition(Vector2 position)
    {
        float scrolled = PositionOf(position);
        // The view is there already, and told to go there it would lose its speed.
        if (IsAllowed(ref scrolled)) _scrollPosition = scrolled;
        else ScrollPosition = scrolled;
        RefreshVisibleRange();
    }

    private void RefreshVisibleRange()
    {
        _needToRefresh = false;
        if (_cells.Count == 0) return;
        int first = _cells.IndexAt(_scrollPosition), last = _cells.IndexAt(_scrollPosition + ScrollRectSize);
        if (ScrollContent.Count == 0 || first != _activeStartCellIndex || last != _activeEndCellIndex) ShowRows(first, last);
        foreach (IScrollCellView cell in ScrollContent.ContentObjects)
            cell.OnPositionChanged((_cells.StartOf(cell.ContentIndex) - _scrollPosition) / ScrollRectSize);
    }

    private void ShowRows(int first, int last)
    {
        (_activeStartCellIndex, _activeEndCellIndex) = (first, last);
        ReturnRows(first, last);
        for (int i = (ScrollContent.First?.ContentIndex ?? first) - 1; i >= first; i--) AddRow(i, atFront: true);
        for (int i = (ScrollContent.Last?.ContentIndex ?? first - 1) + 1; i <= last; i++) AddRow(i, atFront: false);
        ScrollContent.FrontSize = _cells.StartOf(first);
        ScrollContent.BackSize = _cells.End - _cells.EndOf(last);
        ScrollContent.Refresh();
    }

    private void AddRow(int index, bool atFront)
    {
        IScrollCellView cell = Pool.RentCellView(Controller.GetCellTemplateFor(index));
        cell.ContentIndex = cell.DataIndex = index;
        Controller.SetData(cell);
        cell.Active = true;
        cell.OnChangedVisibility(true);
        ScrollContent.AddObjectWithoutRefreshing(cell, atFront);
    }

    /// <summary>Gives back the rows that don't lie between these two.</summary>
    private void ReturnRows(int first, int last)
    {
        for (int i = ScrollContent.Count - 1; i >= 0; i--)
        {
            IScrollCellView cell = ScrollContent.GetContentElement(i);
            if (cell.ContentIndex >= first && cell.ContentIndex <= last) continue;
            ScrollContent.RemoveObjectWithoutRefreshing(cell);
            cell.OnChangedVisibility(false);
            cell.Active = false;
            Pool.ReturnCellView(cell);
        }
    }

    private bool CheckJump(int dataIndex)
    {
        if (CanJumpTo(dataIndex)) return true;
        Debug.LogWarning("[Scroll Rect Extension] Given data index to jump is outside data count.");
        return false;
    }

    private IEnumerator JumpSmoothTo(int dataIndex, Alignment align, float seconds, Action? onComplete)
    {
        float target = GetCellPosition(dataIndex, align);
        int near = dataIndex + (_scrollPosition < target ? SmoothJumpRows : -SmoothJumpRows);
        JumpTo(Math.Clamp(near, 0, _cells.Count - 1), align);
        yield return null;
        float start = _scrollPosition;
        for (var stretch = new GameStretch(seconds); stretch.Share < 1;)
        {
            ScrollPosition = float.Lerp(start, target, stretch.Share);
            yield return null;
        }
        ScrollPosition = target;
        onComplete?.Invoke();
    }
}
