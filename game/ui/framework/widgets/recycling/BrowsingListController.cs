using System.Collections;
using Core.Utils;

namespace ScrollExtension.Core;

/// <summary>The base of lists that fill a screen: they open at their top, and get more frames while they are there.</summary>
public abstract class BrowsingListController : ScrollViewControllerBase
{
    private const int BrowsingFrameRate = 60;

    [Authored]
    protected ScrollRectExtension _scrollRectExtension = null!;

    private int? _gameFrameRate;

    /// <summary>The row that shows the entry; null while it is out of view.</summary>
    protected IScrollCellView? CellAt(int index) => _scrollRectExtension.ScrollContent.ContentObjects.FirstOrDefault(cell => cell.ContentIndex == index);

    /// <summary>Brings the entry to the middle. Without one, at an index below 0, nothing happens and nobody is called.</summary>
    protected void GoTo(int index, Action? onComplete)
    {
        if (index >= 0) _scrollRectExtension.TryJumpSmoothTo(index, ScrollRectExtension.Alignment.Center, onComplete);
    }

    protected override void OnEnabled()
    {
        if (GetDataCount() > 0) _scrollRectExtension.TryJumpTo(0, ScrollRectExtension.Alignment.TopOrLeft);
        StartRoutine(RaiseFrameRate());
    }

    protected override void OnDisabled()
    {
        if (_gameFrameRate is { } usual) ApplicationEx.SetTargetFrameRate(usual);
        _gameFrameRate = null;
    }

    private IEnumerator RaiseFrameRate()
    {
        yield return new WaitSeconds(1);
        // Read only now: when one list takes another's place, the other's rate still holds at first.
        _gameFrameRate = ApplicationEx.targetFrameRate;
        ApplicationEx.SetTargetFrameRate(BrowsingFrameRate);
    }
}
