using System.Numerics;
using UI.Modals;

namespace Features.GamePass;

/// <summary>The base of the two introductions: the host says something, or a hand points at a button, and the player goes on.</summary>
public abstract class GamePassGuideModal : IntroductionModal
{
    [Authored] private Button _continueButton = null!;
    [Authored] private Label _speechBubble = null!;

    /// <summary>The host, with her bubble and the button that goes on.</summary>
    [Authored] private SceneObject _speaker = null!;

    [Authored(Optional = true)] private float _enableButtonDelay = 0.1f;

    public override void Initialize()
    {
        base.Initialize();
        _continueButton.Clicked.Add(OnContinue);
        _closeButton!.Clicked.Add(OnContinue);
    }

    /// <summary>The player has tapped a speech away, or the button that is pointed at.</summary>
    public abstract void OnContinue();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        BlockButtons();
    }

    protected override void OnTargetGone() => OnContinue();

    protected void Speak(string words)
    {
        _speechBubble.Text = words;
        ShowSpeaker(true);
        BlockButtons();
    }

    protected void ShowSpeaker(bool shown)
    {
        _speaker.SetActive(shown);
        _closeButton!.Object.SetActive(shown);
    }

    /// <summary>A tap on the button does what it always does, and goes on here too.</summary>
    protected void PointAt(Button button, Vector2 offset, bool flipped)
    {
        ShowSpeaker(false);
        PointAt(button, offset, flipped, OnContinue);
    }

    private void BlockButtons() => Hold(_enableButtonDelay, _continueButton, _closeButton!);
}
