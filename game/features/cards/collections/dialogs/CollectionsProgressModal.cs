using Localization;

namespace UI.Modals;

/// <summary>Tells which tier of the collections comes next, or that nothing is left to win.</summary>
public class CollectionsProgressModal : Modal
{
    [Authored]
    private SceneObject _maxedBody = null!, _tierBody = null!;

    [Authored]
    private Label _nextTierText = null!, _nextTierIconText = null!;

    [Authored]
    private Button _continueButton = null!;

    public void Initialize(CollectionsMap collectionsMap)
    {
        _maxedBody.SetActive(collectionsMap.HasAllRewards);
        _tierBody.SetActive(!collectionsMap.HasAllRewards);
        bool isLast = collectionsMap.IsLastTier(collectionsMap.TierIndex);
        int tier = isLast ? collectionsMap.Tier : collectionsMap.Tier + 1;
        _nextTierIconText.Text = tier.ToString();
        _nextTierText.Object.SetActive(!isLast);
        _nextTierText.Text = Translator.PhraseVar("collections_collectionprogress_title", tier);
        _continueButton.Clicked.Add(Close);
    }
}
