using System.Numerics;

namespace UI.Modals;

/// <summary>An introduction that ends with the tap on the button that it points at. Its own button makes that tap for the player.</summary>
public abstract class OneTapIntroductionModal : IntroductionModal
{
    private const float SecondsToRead = 1;

    /// <summary>Slides the speaker in, where there is one.</summary>
    [Authored] private Animator? animator;

    public override Button? PositiveButton => _closeButton;

    protected void PointAt(Button button, Vector2 offset, bool flipped)
    {
        PointAt(button, offset, flipped, Close);
        _closeButton!.Clicked.Add(PressTarget);
    }

    protected override void OnEnabled()
    {
        animator?.Play("SlideIn");
        base.OnEnabled();
        Hold(SecondsToRead, _closeButton!);
    }

    private void PressTarget()
    {
        if (Target.Exists()) Target.Clicked.Invoke();
        Close();
    }
}
