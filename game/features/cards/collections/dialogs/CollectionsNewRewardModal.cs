using Localization;
using Veltrane;
using Vuxo.Utils;

namespace UI.Modals;

/// <summary>Announces what has come since the last visit to the collections, by the latest of it.</summary>
public class CollectionsNewRewardModal : Modal
{
    [Authored]
    private Label _headerText = null!, _rewardNameText = null!;

    [Authored]
    private Button _continueButton = null!;

    [Authored]
    private AddressableImage _rewardDisplay = null!;

    [Authored(Optional = true), Phrase]
    private string _newRewardLoc = "collections_newreward_header", _newRewardsLoc = "collections_newrewards_header";

    private CollectionsFeatureInitializer _collectionsFeatureInitializer = null!;

    public void Initialize(CollectionsMap collectionsMap, CollectionsFeatureInitializer collectionsFeatureInitializer)
    {
        _collectionsFeatureInitializer = collectionsFeatureInitializer;
        if (collectionsMap.RewardPlotsToAnimate is not [.., var latest] plots)
        {
            Close();
            return;
        }
        _headerText.Text = Translator.Phrase(plots.Count == 1 ? _newRewardLoc : _newRewardsLoc);
        _continueButton.Clicked.Add(OnContinue);
        if (DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(latest.CollectionItemData!.CurrencyID!)?.GetVisuals() is not { } looks) return;
        _rewardNameText.Text = looks.CurrencyName;
        _rewardDisplay.ShowSprite(looks.IconLarge);
    }

    public void OnContinue()
    {
        if (IsClosed) return;
        Close();
        _collectionsFeatureInitializer.PlayUpgradeAnimation();
    }
}
