using System.Collections;
using System.Numerics;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Nan tells of the collections, once, and points at the way there.</summary>
public class CollectionsIntroModal : Modal
{
    [Authored]
    private ActionIndicator actionIndicator = null!;

    [Authored]
    private Button _continueButton = null!;

    [Authored]
    private Label _speechBubble = null!;

    [Authored]
    private SceneObject _speechBubbleObject = null!, _speaker = null!;

    [Authored(Optional = true)]
    private float _enableButtonDelay = 0.35f;

    private CollectionsButton? _collectionButton;
    private PlotPointHighlightLayerResolver? _highlight;

    public override bool AllowBackButtonClosing => false;

    public override Button PositiveButton => _continueButton;

    public void SetCollectionsButton(CollectionsButton collectionsButton)
    {
        _collectionButton = collectionsButton;
        if (collectionsButton.GetInParents<GroundFloorDisplaySpawner>()?.GetMapCharacterGenerator() is { } row)
            _screenManager.GetActiveScreen?.AnchorHandler?.GoToAnchor(row.Anchor);
        collectionsButton.Button.Interactable = false;
        _highlight = collectionsButton.Object.Add<PlotPointHighlightLayerResolver>();
        Say("collections_intro_body1", then: () => Say("collections_intro_body2", then: PointAtButton));
    }

    public override void Close()
    {
        if (IsClosed) return;
        if (_collectionButton.Exists())
        {
            _collectionButton.Button.Clicked.Remove(Close);
            _collectionButton.Button.Interactable = true;
        }
        actionIndicator.Object.SetActive(false);
        actionIndicator.Object.Destroy();
        _highlight?.Destroy();
        base.Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(HoldContinue());
    }

    private void Say(string phrase, Action then)
    {
        _speechBubble.Text = Translator.Phrase(phrase);
        _continueButton.Clicked.Clear();
        _continueButton.Clicked.Add(then);
        if (Object.ActiveInTree) StartRoutine(HoldContinue());
    }

    /// <summary>So that a double tap skips nothing.</summary>
    private IEnumerator HoldContinue()
    {
        _continueButton.Interactable = false;
        yield return new WaitSeconds(_enableButtonDelay);
        _continueButton.Interactable = true;
    }

    private void PointAtButton()
    {
        _speaker.SetActive(false);
        _speechBubbleObject.SetActive(false);
        _continueButton.Object.SetActive(false);
        actionIndicator.Setup(_collectionButton!.Node, Vector2.Zero, ActionIndicatorState.NormalTap, flipped: true, hide: false);
        _collectionButton.Button.Interactable = true;
        _collectionButton.Button.Clicked.Add(Close);
        CollectionsMap.Saved.HasSeenCollectionsIntro = true;
    }
}
