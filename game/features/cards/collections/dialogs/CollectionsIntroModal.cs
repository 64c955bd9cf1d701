using System.Numerics;
using Localization;

namespace UI.Modals;

/// <summary>Nan tells of the collections, once, and points at the way there.</summary>
public class CollectionsIntroModal : IntroductionModal
{
    [Authored] private Button _continueButton = null!;
    [Authored] private Label _speechBubble = null!;
    [Authored] private SceneObject _speechBubbleObject = null!, _speaker = null!;
    [Authored(Optional = true)] private float _enableButtonDelay = 0.35f;

    private CollectionsButton? _collectionButton;

    public override Button PositiveButton => _continueButton;

    public void SetCollectionsButton(CollectionsButton collectionsButton)
    {
        _collectionButton = collectionsButton;
        if (collectionsButton.GetInParents<GroundFloorDisplaySpawner>()?.GetMapCharacterGenerator() is { } row)
            _screenManager.GetActiveScreen?.AnchorHandler?.GoToAnchor(row.Anchor);
        collectionsButton.Button.Interactable = false;
        Lift(collectionsButton.Button);
        Say("collections_intro_body1", then: () => Say("collections_intro_body2", then: PointAtButton));
    }

    public override void Close()
    {
        if (_collectionButton.Exists()) _collectionButton.Button.Interactable = true;
        base.Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hold(_enableButtonDelay, _continueButton);
    }

    private void Say(string phrase, Action then)
    {
        _speechBubble.Text = Translator.Phrase(phrase);
        _continueButton.Clicked.Clear();
        _continueButton.Clicked.Add(then);
        Hold(_enableButtonDelay, _continueButton);
    }

    private void PointAtButton()
    {
        _speaker.SetActive(false);
        _speechBubbleObject.SetActive(false);
        _continueButton.Object.SetActive(false);
        _collectionButton!.Button.Interactable = true;
        PointAt(_collectionButton.Button, Vector2.Zero, flipped: true, Close);
        CollectionsMap.Saved.HasSeenCollectionsIntro = true;
    }
}
