using System.Numerics;
using Veltrane;

namespace UI.Modals;

/// <summary>Points at the way to a name of one's own: first in the footer, then on the friends' tab.</summary>
public class CustomNameIntroModal : OneTapIntroductionModal
{
    [Authored] private SceneObject _character = null!;
    [Authored] private SceneObject _speechBubble = null!;
    [Authored] private Label _speechBubbleText = null!;

    private bool _finalStep;

    public void SetEventButton(Button targetButton, Vector2 indicatorOffset, string bubbleText, bool finalStep, bool hideCharacter)
    {
        _finalStep = finalStep;
        Rect target = ((LayoutRect)targetButton.Node).Rect;
        // Aside and high, so that the hand hides no word, but never off the button.
        PointAt(targetButton, target.Center + Vector2.Clamp(indicatorOffset, -target.Size / 4, target.Size / 4) + new Vector2(0, target.Height / 3), flipped: true);
        if (!hideCharacter) _speechBubbleText.Text = bubbleText;
        _character.SetActive(!hideCharacter);
        _speechBubble.SetActive(!hideCharacter);
    }

    public override void Close()
    {
        if (_finalStep) PlayerSaveState.Instance.Root.SharedSave.NameChangeIntroShown = true;
        base.Close();
    }
}
