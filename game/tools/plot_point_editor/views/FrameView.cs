/*
 * Shows a frame's number and highlight, and hands itself to onFrameSelected when clicked, so that
 * FramePanel can read its index.
 */
using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>The button of one frame of the sequence.</summary>
public class FrameView : Component, IDataView<IPlotPointFrameData>
{
    public Action<FrameView>? onFrameSelected;

    [Authored]
    private Picture _highlight = null!;

    [Authored]
    private Label _frameNumber = null!;

    /// <summary>-1 while it shows no frame.</summary>
    public int index { get; private set; } = -1;

    public void Set(IPlotPointFrameData data, int index)
    {
        Object.SetActive(true);
        this.index = index;
        // The index counts from 0, the shown number from 1. Inactive parents are searched too,
        // because FramePanel fills its views before it activates its own object.
        _frameNumber.Text = GetInParents<PlotPointEditor>(inactive: true)!.FrameNumber(index + 1);
    }

    public void Clear()
    {
        Object.SetActive(false);
        index = -1;
    }

    public void SetSelected(bool isSelected) => _highlight.Enabled = isSelected;

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(() => onFrameSelected?.Invoke(this));
}
