using System.Collections;
using System.Numerics;
using Veltrane;

namespace UI.Modals;

/// <summary>Points at the icon of a type of promotion that the player hasn't met. Its own button presses that icon.</summary>
public class PromoIntroModal : Modal
{
    [Authored]
    private Animator animator = null!;

    [Authored]
    private ActionIndicator actionIndicator = null!;

    // Both are gone when the promotions change while this is open.
    private Button? _button;
    private PlotPointHighlightLayerResolver? _highlight;

    public override Button? PositiveButton => _closeButton;

    public void SetPromo(PromotionIconDisplay promotionIconDisplay)
    {
        _button = promotionIconDisplay.openButton;
        actionIndicator.Setup(_button.Node, Vector2.Zero, ActionIndicatorState.NormalTap, flipped: false, hide: false);
        _highlight = _button.Object.Add<PlotPointHighlightLayerResolver>();
        _button.Clicked.Add(Close);
        _closeButton!.Clicked.Add(ShowPromo);
    }

    public void ShowPromo()
    {
        if (!IsClosed && _button.Exists()) _button.Clicked.Invoke();
        Close();
    }

    public override void Close()
    {
        _button?.Clicked.Remove(Close);
        if (actionIndicator.Exists()) actionIndicator.Object.Destroy();
        if (_highlight.Exists()) _highlight.Destroy();
        base.Close();
    }

    protected override void OnEnabled()
    {
        animator.Play("SlideIn");
        base.OnEnabled();
        StartRoutine(GiveTimeToRead());
    }

    private IEnumerator GiveTimeToRead()
    {
        _closeButton!.Interactable = false;
        yield return new WaitSeconds(1);
        _closeButton.Interactable = true;
    }
}
