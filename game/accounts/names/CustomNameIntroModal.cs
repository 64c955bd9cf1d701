using System.Collections;
using System.Numerics;
using Veltrane;

namespace UI.Modals;

/// <summary>Points at the way to a name of one's own: first in the footer, then on the friends' tab. Its own button presses the target.</summary>
public class CustomNameIntroModal : Modal
{
    [Authored] private Animator animator = null!;
    [Authored] private ActionIndicator actionIndicator = null!;
    [Authored] private SceneObject _character = null!;
    [Authored] private SceneObject _speechBubble = null!;
    [Authored] private Label _speechBubbleText = null!;

    private Button? _button;
    private PlotPointHighlightLayerResolver? _highlight;
    private bool _finalStep;

    public override Button? PositiveButton => _closeButton;

    public void SetEventButton(Button targetButton, Vector2 indicatorOffset, string bubbleText, bool finalStep, bool hideCharacter)
    {
        (_button, _finalStep) = (targetButton, finalStep);
        Rect target = ((LayoutRect)targetButton.Node).Rect;
        // Aside and high, so that the hand hides no word, but never off the button.
        Vector2 tip = target.Center + Vector2.Clamp(indicatorOffset, -target.Size / 4, target.Size / 4) + new Vector2(0, target.Height / 3);
        actionIndicator.Setup(targetButton.Node, tip, ActionIndicatorState.NormalTap, flipped: true, hide: false);
        _highlight = targetButton.Object.Add<PlotPointHighlightLayerResolver>();
        if (!hideCharacter) _speechBubbleText.Text = bubbleText;
        _character.SetActive(!hideCharacter);
        _speechBubble.SetActive(!hideCharacter);
        _closeButton!.Clicked.Add(ShowNextStep);
        targetButton.Clicked.Add(Close);
    }

    public void ShowNextStep()
    {
        if (!IsClosed && _button.Exists()) _button.Clicked.Invoke();
        Close();
    }

    public override void Close()
    {
        _button?.Clicked.Remove(Close);
        if (actionIndicator.Exists()) actionIndicator.Object.Destroy();
        if (_highlight.Exists()) _highlight.Destroy();
        if (_finalStep) PlayerSaveState.Instance.Root.SharedSave.NameChangeIntroShown = true;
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
