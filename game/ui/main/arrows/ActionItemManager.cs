using System.Collections;
using Core;
using Core.Analytics;
using UI.Screens;

namespace UI;

/// <summary>
/// Knows all places of the town that wait for the player, and shows an arrow at the edge of the screen when there are some
/// beyond it. A tap on the arrow scrolls to the nearest one.
/// </summary>
public class ActionItemManager : Component
{
    private const string DroneAnchor = "drone";

    [Authored]
    private MainScreen? mainScreen;

    [Authored]
    private AnchorHandler anchorHandler = null!;

    [Authored]
    private ScrollView scrollRect = null!;

    [Authored]
    public ActionItemArrow upArrow = null!;

    [Authored]
    public ActionItemArrow downArrow = null!;

    /// <summary>With <see cref="cutoffBottom"/>, the edges of what counts as seen.</summary>
    [Authored]
    private LayoutRect cutoffTop = null!;

    [Authored]
    private LayoutRect cutoffBottom = null!;

    [Authored(Optional = true)]
    private float topOffset = 80;

    [Authored(Optional = true)]
    private float bottomOffset = -80;

    /// <summary>How much farther than to its anchor the view goes for a business, twice over.</summary>
    [Authored(Optional = true)]
    private float businessHeightOffset;

    private List<ActionItem> _actionItems = [];

    public IReadOnlyList<ActionItem> ActionItems => _actionItems;

    /// <summary>From the top down, like <see cref="actionsBelow"/>.</summary>
    public List<ActionItem> actionsAbove { get; } = [];

    public List<ActionItem> actionsBelow { get; } = [];

    /// <summary>Called once, when the town is there.</summary>
    public void Initialize()
    {
        upArrow.goToActionItem += id => GoToAnchor("up", id);
        downArrow.goToActionItem += id => GoToAnchor("down", id);
        scrollRect.Changed.Add(_ => UpdateCutoffChecks());
        cutoffTop.AnchoredPosition += new System.Numerics.Vector2(0, topOffset);
        cutoffBottom.AnchoredPosition += new System.Numerics.Vector2(0, bottomOffset);
        StartRoutine(AfterLayout());

        IEnumerator AfterLayout()
        {
            yield return new WaitSeconds(GameTime.Delta);
            UpdateAnchorPositions();
        }
    }

    /// <summary>Does nothing for a place that waits already.</summary>
    public void AddActionItem(ActionItem item)
    {
        if (_actionItems.Exists(known => known.objectGuid == item.objectGuid)) return;
        Locate(item);
        _actionItems.Add(item);
        _actionItems.Sort();
        _actionItems.Reverse();
        UpdateCutoffChecks();
    }

    public void RemoveActionItem(ActionItem item) => RemoveActionItem(item.objectGuid);

    public void RemoveActionItem(Anchor anchor) => RemoveActionItem(anchor.Object.Id);

    public void RemoveActionItem(int objectInstanceId)
    {
        int index = _actionItems.FindIndex(item => item.objectGuid == objectInstanceId);
        if (index >= 0) _actionItems.RemoveAt(index);
        UpdateCutoffChecks();
    }

    /// <summary>Where the place is now, whether it waits for the player or not.</summary>
    public Anchor.State StateOf(ActionItem item) =>
        item.anchor.Node.Position.Y >= cutoffTop.Position.Y ? Anchor.State.Above
        : (item.bottomAnchor ?? item.anchor).Node.Position.Y <= cutoffBottom.Position.Y ? Anchor.State.Below
        : Anchor.State.InView;

    protected override void OnCreated() => PexilLoader.Instance.DependencyContainer!.Bind(this);

    protected override void OnEnabled() => UpdateAnchorPositions();

    protected override void OnStarted()
    {
        if (!mainScreen.Exists()) Debug.LogError("Main screen was null");
    }

    protected override void OnLateFrame() => UpdateCutoffChecks();

    private void Locate(ActionItem item)
    {
        if (!item.OverrideAnchorPosition && anchorHandler.Initialized) item.scrollPosition = anchorHandler.AnchorPosition(item.anchor);
    }

    private void UpdateAnchorPositions()
    {
        foreach (ActionItem item in _actionItems) Locate(item);
        if (_actionItems.Count > 0) _actionItems = [.. _actionItems.OrderByDescending(item => item.scrollPosition)];
    }

    private void UpdateCutoffChecks()
    {
        actionsAbove.Clear();
        actionsBelow.Clear();
        foreach (ActionItem item in _actionItems)
        {
            item.isTarget = false;
            item.state = StateOf(item);
            if (item.state == Anchor.State.Above) actionsAbove.Add(item);
            else if (item.state == Anchor.State.Below) actionsBelow.Add(item);
        }
        Point(upArrow, actionsAbove.Count == 0 ? null : actionsAbove[^1]);
        Point(downArrow, actionsBelow.Count == 0 ? null : actionsBelow[0]);
    }

    private static void Point(ActionItemArrow arrow, ActionItem? nearest)
    {
        arrow.Object.SetActive(nearest is not null);
        if (nearest is not null) arrow.SetActionItem(nearest.objectGuid);
    }

    private void GoToAnchor(string direction, int anchorId)
    {
        if (_actionItems.Find(item => item.objectGuid == anchorId) is not { } target)
        {
            Debug.LogError("Could not find registered anchor with id " + anchorId);
            return;
        }
        string name = target.anchor.Name;
        AnalyticsMediator.Report(platform => platform.OnAlertArrowTapped(direction, name));
        anchorHandler.GoToPosition(name == DroneAnchor ? target.scrollPosition : target.scrollPosition + businessHeightOffset * 0.5f);
    }
}
