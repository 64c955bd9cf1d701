using Localization;

namespace UI.Screens;

/// <summary>Covers the way into the collections and back. Cancelling it only means that the player doesn't want to go there any more.</summary>
public class CollectionsLoadingScreen : ContentLoadingScreen
{
    private bool _isEnteringCollections;

    /// <param name="isEnteringCollections">False on the way back.</param>
    public void IsEnteringCollections(bool isEnteringCollections)
    {
        _isEnteringCollections = isEnteringCollections;
        _progressMessageDisplay.Text = Translator.Phrase("collections_loading_message");
    }

    public override void OnCancelClicked() => _isEnteringCollections = false;

    protected override void OnCreated() => Object.KeepBetweenScenes();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isEnteringCollections = false;
    }
}
