using System.Collections;
using System.Numerics;
using UI.Modals;
using Veltrane;

namespace Features.GamePass;

/// <summary>The base of the two introductions: the host says something, or a hand points at a button, and the player goes on.</summary>
public abstract class GamePassGuideModal : Modal
{
    [Authored]
    private ActionIndicator actionIndicator = null!;
    [Authored]
    private Button _continueButton = null!;
    [Authored]
    private Label _speechBubble = null!;

    /// <summary>The host, with her bubble and the button that goes on.</summary>
    [Authored]
    private SceneObject _speaker = null!;
    [Authored(Optional = true)]
    private float _enableButtonDelay = 0.1f;

    private Button? _button;
    private PlotPointHighlightLayerResolver? _highlight;

    /// <summary>The only way out is through it.</summary>
    public override bool AllowBackButtonClosing => false;

    public override void Initialize()
    {
        base.Initialize();
        _continueButton.Clicked.Add(OnContinue);
        _closeButton!.Clicked.Add(OnContinue);
    }

    /// <summary>The player has tapped a speech away, or the button that is pointed at.</summary>
    public abstract void OnContinue();

    public override void Close()
    {
        StopPointing();
        base.Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(BlockButtons());
    }

    protected void Speak(string words)
    {
        _speechBubble.Text = words;
        ShowSpeaker(true);
        if (Object.ActiveInTree) StartRoutine(BlockButtons());
    }

    protected void ShowSpeaker(bool shown)
    {
        _speaker.SetActive(shown);
        _closeButton!.Object.SetActive(shown);
    }

    /// <summary>Lifts the button above the dialog. A tap does what it always does, and goes on here too.</summary>
    protected void PointAt(Button button, Vector2 offset, bool flipped)
    {
        ShowSpeaker(false);
        _button = button;
        _highlight = button.Object.Add<PlotPointHighlightLayerResolver>();
        actionIndicator.Setup(button.Node, offset, ActionIndicatorState.NormalTap, flipped, hide: false);
        button.Clicked.Add(OnContinue);
    }

    protected void StopPointing()
    {
        if (_button is null) return;
        _button.Clicked.Remove(OnContinue);
        _highlight?.Destroy();
        (_button, _highlight) = (null, null);
        actionIndicator.Object.SetActive(false);
        actionIndicator.SetContainer(Node);
    }

    /// <summary>So that a double tap doesn't skip a line.</summary>
    private IEnumerator BlockButtons()
    {
        _continueButton.Interactable = _closeButton!.Interactable = false;
        yield return new WaitSeconds(_enableButtonDelay);
        _continueButton.Interactable = _closeButton.Interactable = true;
    }
}
