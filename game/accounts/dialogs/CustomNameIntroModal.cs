using System.Numerics;

namespace UI.Modals;

/// <summary>Points at the way to a name of one's own. There is no template of it yet.</summary>
[Unfinished("no template, no pointing")]
public class CustomNameIntroModal : Modal
{
    public Button? TargetButton { get; private set; }

    public string BubbleText { get; private set; } = "";

    public void SetEventButton(Button targetButton, Vector2 indicatorOffset, string bubbleText, bool finalStep, bool hideCharacter) =>
        (TargetButton, BubbleText) = (targetButton, bubbleText);
}
