using Localization;

namespace UI.Modals;

/// <summary>Shows the terraces that a full tier has opened.</summary>
public class CollectionsNewTierModal : Modal
{
    [Authored]
    private Label _header = null!;

    [Authored]
    private SceneObject _collectionRowLeft = null!, _collectionRowRight = null!;

    [Authored]
    private Button _continueButton = null!;

    public void Initialize(CollectionsMap map)
    {
        _continueButton.Clicked.Add(Close);
        _header.Text = Translator.PhraseVar("collections_newtier_header", map.Tier);
        bool hasBoth = map.TierAt(map.TierIndex).Rows > 1;
        _collectionRowLeft.SetActive(hasBoth || !map.isFlipped);
        _collectionRowRight.SetActive(hasBoth || map.isFlipped);
    }
}
