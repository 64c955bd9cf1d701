/*
 * Turns vertical scrolling off when the dimmer comes and on when it goes, in place of the base
 * class's lists and signals.
 */
namespace Vuxo;

/// <summary>Keeps the player from scrolling away what a tutorial points at.</summary>
public class PlotPointDimmerScrollRectObserver : PlotPointDimmerObserverComponent
{
    private ScrollView _scrollRect = null!;

    protected override void OnCreated()
    {
        // Needed before the base call, which may run OnDimmerEnabled at once.
        _scrollRect = Get<ScrollView>()!;
        base.OnCreated();
    }

    protected override void OnDimmerEnabled(PlotPointSceneryDimmer dimmer)
    {
        if (ActiveAndEnabled) _scrollRect.Vertical = false;
    }

    protected override void OnDimmerDisabled(PlotPointSceneryDimmer dimmer) => _scrollRect.Vertical = true;
}
