using Features.Cards;
using Localization;
using Veltrane;

namespace UI;

/// <summary>What a collector finds, and how often.</summary>
public class CollectorRewardDisplay : Component
{
    [Authored]
    private Label _rewardTypeDisplay = null!;

    [Authored]
    private Picture _rewardImage = null!;

    [Authored]
    private Label _rewardAmountDisplay = null!;

    [Authored]
    private Label _frequencyDisplay = null!;

    /// <param name="amount">As it is to be read.</param>
    public void Show(ICurrency reward, string amount, string frequency)
    {
        RarityVisualData rarity = reward.RarityLooks();
        _rewardTypeDisplay.Text = Translator.PhraseVar("collectorinfolocked_repeater_label", rarity.RarityName);
        _rewardImage.Sprite = rarity.Icon;
        _rewardAmountDisplay.Text = amount;
        _frequencyDisplay.Text = frequency;
    }

    /// <summary>Puts another picture before the amount than the reward's own.</summary>
    public void SetImage(Sprite image) => _rewardImage.Sprite = image;
}
