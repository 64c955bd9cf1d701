/*
 * Fills one line that compares a card's modifier at the level before a target with its value at
 * the target, or gives the target's value alone. Initialize stores the card, the modifier and the
 * collector's data, and has to run before Refresh, which reads them each time. Refresh works out
 * both values, decides whether the line and its second half are seen, then hands over to ShowFinds
 * for a collector's payout or to ShowValues for other modifiers. The two write to different
 * labels, so each also hides what the other uses.
 */
using Localization;
using Veltrane;

namespace UI;

/// <summary>One line about a card's boost: what it is, and what another level makes of it.</summary>
public class CharacterUpgradeModifierDisplay : Component
{
    [Authored]
    private SceneObject arrowDisplay = null!;

    [Authored]
    private Label currentModifierDisplay = null!;

    [Authored]
    private Label nextModifierDisplay = null!;

    [Authored(Optional = true)]
    private Label? maxLevelModifierDisplay;

    /// <summary>This and the following ones show what a collector finds.</summary>
    [Authored]
    private SceneObject _currentModifierIconDisplay = null!;

    [Authored]
    private SceneObject _nextModifierIconDisplay = null!;

    [Authored]
    private Picture _currentModifierImage = null!;

    [Authored]
    private Picture _nextModifierImage = null!;

    [Authored]
    private Label _currentModifierAmount = null!;

    [Authored]
    private Label _nextModifierAmount = null!;

    private IUpgradeableCurrency _character = null!;
    private IModifierData _modifierData = null!;
    /// <summary>
    /// Must be set when the modifier is a collector's speed, since ValueAt then reads the cycle's
    /// duration from it; other modifiers leave it unread.
    /// </summary>
    private ICollectorEntity? _collector;
    private RarityVisualData? _collectorRewardVisualData;

    /// <summary>The last two are only for the cards of collectors.</summary>
    public void Initialize(
        IUpgradeableCurrency character, IModifierData modifierData, ICollectorEntity? collector, RarityVisualData? collectorRewardVisualData) =>
        (_character, _modifierData, _collector, _collectorRewardVisualData) = (character, modifierData, collector, collectorRewardVisualData);

    /// <summary>Shows the step up to that level, or on request only the level itself.</summary>
    /// <param name="hideEmptyModifiers">Whether the line goes when the step changes nothing.</param>
    public void Refresh(int targetLevel, bool onlyShowCurrentLevel, bool hideEmptyModifiers)
    {
        maxLevelModifierDisplay?.Object.SetActive(onlyShowCurrentLevel);
        if (onlyShowCurrentLevel)
        {
            // The single value comes straight from the modifier, so even a collector's speed reads
            // as a multiplier here, not as hours.
            maxLevelModifierDisplay?.Text = UpgradeFacts.Boost(_modifierData, _modifierData.GetAmount(targetLevel));
            arrowDisplay.SetActive(false);
            ShowTexts(current: false, next: false);
            return;
        }

        // The lower level stops at 0: for target 0 both values are those of level 0, which counts
        // as no change.
        double now = ValueAt(Math.Max(0, targetLevel - 1)), next = ValueAt(targetLevel);
        bool changed = UpgradeFacts.Differ(now, next);
        if (!changed && hideEmptyModifiers)
        {
            Object.SetActive(false);
            return;
        }
        // A card at its highest level still shows the step that led there. With a maximum of 10,
        // target 10 shows 9 to 10, while target 11 shows only the value at 10.
        bool showNext = changed && (targetLevel == _character.currentLevel || !_character.isMaxLevel);
        arrowDisplay.SetActive(showNext);
        ShowTexts(current: true, showNext);
        // Has to follow ShowTexts, because ShowFinds switches both text labels off again in favour
        // of icons and amounts.
        if (_modifierData.modifierCategoryId == CollectorFacts.PayoutCategory) ShowFinds(now, next, showNext);
        else ShowValues(now, next);

        if (_character.getChangedModifiersForLevel(targetLevel).Count >= 2)
        {
            Debug.LogWarning(
                $"Renovation for {_character.upgradeableId} had upgrades both speed AND earnings at the same level ({targetLevel}), which is not supported by the UI!");
        }
    }

    private bool IsCollectorSpeed => _modifierData.modifierCategoryId == CollectorFacts.SpeedCategory;

    /// <summary>A multiplier, or for a collector's speed the seconds that it leads to.</summary>
    private double ValueAt(int level) =>
        IsCollectorSpeed ? CollectorFacts.SecondsAt(_collector!, _modifierData, level) : _modifierData.GetAmount(level);

    private void ShowTexts(bool current, bool next)
    {
        currentModifierDisplay.Object.SetActive(current);
        nextModifierDisplay.Object.SetActive(next);
    }

    private void ShowValues(double now, double next)
    {
        _currentModifierIconDisplay.SetActive(false);
        _nextModifierIconDisplay.SetActive(false);
        currentModifierDisplay.Text = Write(now);
        nextModifierDisplay.Text = Write(next);

        // Seconds become whole hours: 7200 gives 2h, and 9000, which is 2.5 hours, also gives 2h
        // because halves go to the even number.
        string Write(double value) =>
            IsCollectorSpeed ? $"{SpriteTag.Of("Icon_Hourglass")}{CollectorFacts.Hours(value)}h" : UpgradeFacts.Boost(_modifierData, value);
    }

    private void ShowFinds(double now, double next, bool showNext)
    {
        // Leaves before anything is switched, so the labels stay as Refresh set them.
        if (_collectorRewardVisualData is null)
        {
            Debug.LogError("Could not find reward visual data for collector payout display!");
            return;
        }
        ShowTexts(current: false, next: false);
        _currentModifierIconDisplay.SetActive(true);
        _nextModifierIconDisplay.SetActive(showNext);
        _currentModifierImage.Sprite = _nextModifierImage.Sprite = _collectorRewardVisualData.Icon;
        _currentModifierAmount.Text = " " + UpgradeFacts.Multiplier(now);
        _nextModifierAmount.Text = " " + UpgradeFacts.Multiplier(next);
    }
}
