/*
 * Gets its action through Set when ActionPanel fills its list, then reads progress and state anew
 * in each frame, so the action needn't report changes.
 */
using Quarn.Framework;

namespace Quarn.Tools;

/// <summary>An action of the current frame, and how far it has come.</summary>
public class ActionView : Component, IDataView<IPlotPointAction>
{
    [Authored]
    private Label _actionName = null!;

    [Authored]
    private Slider _progressBar = null!;

    private IPlotPointAction? _action;

    public void Set(IPlotPointAction data, int index)
    {
        Object.SetActive(true);
        (_action, _actionName.Text) = (data, data.name);
    }

    public void Clear() => Object.SetActive(false);

    protected override void OnFrame()
    {
        // No action is held before the first Set.
        if (_action is null) return;
        _progressBar.NormalizedValue = _action.progress;
        // The bar is hidden while the action is pending and shown in any other state.
        _progressBar.Object.SetActive(_action.state != PlotPointActionState.Pending);
    }
}
