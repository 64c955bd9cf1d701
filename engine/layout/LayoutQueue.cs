namespace Lantern;

/// <summary>
/// The rectangles whose layout is due, by depth in the tree: wishes are gathered from the deepest up,
/// places are given from the top down, first for the widths, then for the heights.
/// </summary>
internal sealed class LayoutQueue
{
    /// <summary>A layout that still changes after so many rounds contradicts itself.</summary>
    private const int MostRounds = 12;

    private readonly List<List<LayoutRect>> _measures = [], _arranges = [];
    private LayoutRect? _arranging;
    private int _due;

    public void Measure(LayoutRect rect)
    {
        MeasureAlong(rect, Axis.Horizontal);
        MeasureAlong(rect, Axis.Vertical);
    }

    public void Arrange(LayoutRect rect)
    {
        ArrangeAlong(rect, Axis.Horizontal);
        ArrangeAlong(rect, Axis.Vertical);
    }

    public void SizeChanged(LayoutRect rect)
    {
        if (rect.State.Controllers > 0)
            Arrange(rect);
        if (rect.State.Horizontal.IsMeasured)
            MeasureAlong(rect, Axis.Vertical);
        // Who is being arranged knows the sizes it gives; any other group has to look again.
        if (rect.ParentRect is { State.Group: not null } parent && parent != _arranging)
        {
            Measure(parent);
            Arrange(parent);
        }
    }

    public void Settle()
    {
        for (int round = 0; _due > 0; round++)
        {
            if (round == MostRounds)
            {
                Log.Warning("A layout doesn't come to rest: two components set the same size.");
                Forget();
                return;
            }
            SettleAlong(Axis.Horizontal);
            SettleAlong(Axis.Vertical);
        }
    }

    public LayoutSize Wanted(LayoutRect rect, Axis axis)
    {
        ref LayoutState.AxisState state = ref StateOf(rect, axis);
        // What is due is only lent out: its turn comes, and then those who depend on it are told.
        if (state.MeasureDue)
            return Ask(rect, axis);
        if (!state.IsMeasured)
            (state.Wanted, state.IsMeasured) = (Ask(rect, axis), true);
        return state.Wanted;
    }

    private static ref LayoutState.AxisState StateOf(LayoutRect rect, Axis axis) =>
        ref axis == Axis.Horizontal ? ref rect.State.Horizontal : ref rect.State.Vertical;

    private static LayoutSize Ask(LayoutRect rect, Axis axis)
    {
        (float min, float preferred, float flexible) = (-1, -1, -1);
        (int minBy, int preferredBy, int flexibleBy) = (int.MinValue, int.MinValue, int.MinValue);
        IReadOnlyList<Component> components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutElement element || !components[i].Enabled)
                continue;
            int priority = element is LayoutElement ? 1 : 0;
            LayoutSize size = Ask(element, axis);
            Hear(size.Min, priority, ref min, ref minBy);
            Hear(size.Preferred, priority, ref preferred, ref preferredBy);
            Hear(size.Flexible, priority, ref flexible, ref flexibleBy);
        }
        min = MathF.Max(min, 0);
        return new LayoutSize(min, MathF.Max(min, preferred), MathF.Max(flexible, 0));
    }

    private static LayoutSize Ask(ILayoutElement element, Axis axis)
    {
        try
        {
            return element.Measure(axis);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Measuring {element}");
            return LayoutSize.None;
        }
    }

    private static void Hear(float value, int priority, ref float best, ref int bestBy)
    {
        if (value < 0 || priority < bestBy)
            return;
        best = priority > bestBy ? value : MathF.Max(best, value);
        bestBy = priority;
    }

    private static void Add(List<List<LayoutRect>> queue, LayoutRect rect)
    {
        int depth = 0;
        for (Node? above = rect.Parent; above != null; above = above.Parent)
            depth++;
        while (queue.Count <= depth)
            queue.Add([]);
        queue[depth].Add(rect);
    }

    private void MeasureAlong(LayoutRect rect, Axis axis)
    {
        ref LayoutState.AxisState state = ref StateOf(rect, axis);
        // Where nobody ever asked for the size, a change of it is nobody's concern.
        bool isWatched = state.IsMeasured || rect.State.Controllers > 0 || rect.ParentRect?.State.Group != null;
        if (state.MeasureDue || !isWatched || !rect.Object.ActiveInTree)
            return;
        state.MeasureDue = true;
        _due++;
        Add(_measures, rect);
    }

    private void ArrangeAlong(LayoutRect rect, Axis axis)
    {
        ref LayoutState.AxisState state = ref StateOf(rect, axis);
        if (state.ArrangeDue || !rect.Object.ActiveInTree)
            return;
        state.ArrangeDue = true;
        _due++;
        Add(_arranges, rect);
    }

    private void SettleAlong(Axis axis)
    {
        for (int depth = _measures.Count - 1; depth >= 0; depth--)
            TakeDue(_measures[depth], axis, arrange: false);
        for (int depth = 0; depth < _arranges.Count; depth++)
            TakeDue(_arranges[depth], axis, arrange: true);
    }

    /// <summary>Handles what is due along this axis and keeps the rest. The list may grow meanwhile.</summary>
    private void TakeDue(List<LayoutRect> rects, Axis axis, bool arrange)
    {
        int kept = 0;
        for (int i = 0; i < rects.Count; i++)
        {
            LayoutRect rect = rects[i];
            ref LayoutState.AxisState state = ref StateOf(rect, axis);
            ref bool due = ref arrange ? ref state.ArrangeDue : ref state.MeasureDue;
            if (!due)
            {
                rects[kept++] = rect;
                continue;
            }
            if (arrange)
                ArrangeNow(rect, axis, ref due);
            else
                MeasureNow(rect, axis, ref state);
            _due--;
        }
        rects.RemoveRange(kept, rects.Count - kept);
    }

    private void MeasureNow(LayoutRect rect, Axis axis, ref LayoutState.AxisState state)
    {
        (bool wasMeasured, LayoutSize old) = (state.IsMeasured, state.Wanted);
        state.MeasureDue = false;
        (state.Wanted, state.IsMeasured) = (Ask(rect, axis), true);
        if (wasMeasured && state.Wanted == old)
            return;
        if (rect.State.Controllers > 0)
            ArrangeAlong(rect, axis);
        if (rect.ParentRect is { State.Group: not null } parent)
        {
            MeasureAlong(parent, axis);
            ArrangeAlong(parent, axis);
        }
    }

    private void ArrangeNow(LayoutRect rect, Axis axis, ref bool due)
    {
        due = false;
        IReadOnlyList<Component> components = rect.Object.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is not ILayoutController controller || !components[i].ActiveAndEnabled)
                continue;
            _arranging = rect;
            try
            {
                controller.Arrange(axis);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"layout of {rect}");
            }
        }
        _arranging = null;
    }

    private void Forget()
    {
        foreach (List<List<LayoutRect>> queue in (ReadOnlySpan<List<List<LayoutRect>>>)[_measures, _arranges])
        {
            foreach (List<LayoutRect> rects in queue)
            {
                foreach (LayoutRect rect in rects)
                {
                    rect.State.Horizontal.MeasureDue = rect.State.Horizontal.ArrangeDue = false;
                    rect.State.Vertical.MeasureDue = rect.State.Vertical.ArrangeDue = false;
                }
                rects.Clear();
            }
        }
        _due = 0;
    }
}
