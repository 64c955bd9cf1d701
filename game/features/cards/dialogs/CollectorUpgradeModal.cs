/*
 * Runs the dialog of a working collector: an embedded CharacterUpgradeModal draws the card and its
 * prices, and this class adds payout, token, gains and a live countdown. Initialize stores the
 * card, collector and reward that the other methods read, so it has to come before any button is
 * used. Both Initialize and OnEnabled lead to Follow, which starts the listener and the countdown.
 * OnUpgrade only requests the new level; the celebration opens from OnUpgraded, when the
 * UpgradeCurrencyAction is heard.
 */
using System.Collections;
using Core;
using Core.Utils;
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>A collector at work: what it finds and when, and its card's next level.</summary>
public class CollectorUpgradeModal : Modal
{
    /// <summary>
    /// Each pass of CountDown yields this same object, so the display refreshes about twice a
    /// second without a new allocation.
    /// </summary>
    private readonly WaitSeconds _countDownWait = new(0.5f);

    /// <summary>Shows the card, its level and the prices.</summary>
    [Authored]
    private CharacterUpgradeModal _characterUpgradePanel = null!;

    [Authored]
    private CollectorRewardDisplay _rewardDisplay = null!;

    [Authored]
    private CollectorTokenStub _tokenStub = null!;

    [Authored]
    private SceneObject _conversionInfo = null!;

    /// <summary>What the next level finds, for a card that changes nothing else.</summary>
    [Authored]
    private SceneObject _upgradeRewardGroup = null!;

    [Authored]
    private Picture _upgradeRewardImage = null!;

    [Authored]
    private Label _upgradeRewardAmount = null!;

    /// <summary>Stands where the next level's gains would, at the last level.</summary>
    [Authored]
    private SceneObject _statsGroup = null!;

    [Authored]
    private Node _statDisplayParent = null!;

    /// <summary>A <see cref="CharacterUpgradeModifierDisplay"/>.</summary>
    [Authored]
    private Template _modifierDisplayTemplate = null!;

    [Authored]
    private Button _collectButton = null!;

    [Authored]
    private Label _countdownDisplay = null!;

    private IUpgradeableCurrency _collectorUpgradeableCurrency = null!;
    /// <summary>
    /// Null until Initialize has run, which is how Follow knows that there is nothing to follow
    /// yet.
    /// </summary>
    private ICollectorEntity? _collector;
    private ICurrency _rewardCurrency = null!;

    public void Initialize(IUpgradeableCurrency collectorUpgradeableCurrency, ICollectorEntity collectorEntity, ICurrency collectorRewardCurrency)
    {
        base.Initialize();
        (_collectorUpgradeableCurrency, _collector, _rewardCurrency) = (collectorUpgradeableCurrency, collectorEntity, collectorRewardCurrency);
        bool inEvent = DependencyContainer.Resolve<EntityStats>().IsInEvent;
        _conversionInfo.SetActive(!inEvent && !collectorUpgradeableCurrency.isMaxLevel);
        // Frequency and ShowUpgradeInfo read the card and the reward from the fields, so the
        // assignment above must come before these calls.
        _rewardDisplay.Show(_rewardCurrency, $" x{_collector.payout}", Frequency(_collector));
        ShowUpgradeInfo(_collector);
        _characterUpgradePanel.Initialize(collectorUpgradeableCurrency);
        ICurrency token = DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(_collector.collectorBalanceData.buyCurrencyId)!;
        _conversionInfo.Get<Label>()!.Text = Translator.PhraseVar("collector_conversion_info", token.GetVisuals()?.CurrencyName);
        _tokenStub.Show(_collector, token);
        if (inEvent) _tokenStub.Object.SetActive(false);
        // If the dialog was enabled before it was filled, Follow returned early for want of a
        // collector and has to be called again. If it isn't active yet, OnEnabled does this later.
        if (ActiveAndEnabled) Follow();
    }

    /// <summary>Raises the card, or says what is missing for that.</summary>
    public void OnUpgrade()
    {
        // CanUpgrade is called on the concrete class, so the card passed to Initialize must be an
        // UpgradeableCurrency or the cast throws.
        var card = (UpgradeableCurrency)_collectorUpgradeableCurrency;
        var content = DependencyContainer.Resolve<IContent>();
        // When the upgrade is refused, missingId says what is short. The soft currency's id
        // selects the message about currency, and any other id the one about cards.
        if (card.CanUpgrade(out string? missingId))
            card.Upgrade(content, DependencyContainer.Resolve<ISharedContent>(), 0);
        else
            _screenManager.ShowModal<CollectorMissingCardsModal>(forceToTopOfQueue: true)?.Initialize(card, missingId == content.contentData.SoftCurrencyId);
    }

    /// <summary>Leads to the collector, where its find waits.</summary>
    public void OnCollect()
    {
        Close();
        CollectorFacts.ShowInTown(_collector!, _screenManager);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Follow();
    }

    /// <summary>Begins anew each time that the dialog comes back from behind another.</summary>
    private void Follow()
    {
        if (_collector is null) return;
        this.ListenWhileEnabled<UpgradeCurrencyAction>(DependencyContainer.Resolve<IActionManager>(), OnUpgraded, _collectorUpgradeableCurrency);
        StartRoutine(CountDown(_collector));
    }

    private IEnumerator CountDown(ICollectorEntity collector)
    {
        // The loop has no exit of its own and runs until the routine is stopped. It asks the
        // collector afresh on each pass, so the collect button appears while the dialog stays
        // open.
        while (true)
        {
            bool isReady = collector.CanCollect();
            _collectButton.Object.SetActive(isReady);
            _countdownDisplay.Node.Parent!.Object.SetActive(!isReady);
            // Time left is the duration times the share still to go: 7200 seconds at progress 0.75
            // leaves 1800. Without a generator state the progress counts as 0 and the full
            // duration is shown.
            _countdownDisplay.Text = TimeConverter.PrettyTime(collector.durationInSeconds * (1 - (collector.generatorState?.progress ?? 0)), " ");
            yield return _countDownWait;
        }
    }

    private void OnUpgraded(UpgradeCurrencyAction upgrade)
    {
        _screenManager.ShowModal<CollectorUpgradeSuccessModal>(forceToTopOfQueue: false)?.Initialize(_collectorUpgradeableCurrency, _collector!, _rewardCurrency);
        Close();
    }

    private string Frequency(ICollectorEntity collector)
    {
        // Until the first collection, a card with a speed modifier shows the time worked out for
        // its current level. After that, or without such a modifier, UsualSeconds decides.
        double seconds = !collector.collectorEntitySavedData.hasCollected && CollectorFacts.SpeedModifier(_collectorUpgradeableCurrency) is { } speed
            ? CollectorFacts.SecondsAt(collector, speed, _collectorUpgradeableCurrency.currentLevel)
            : CollectorFacts.UsualSeconds(collector);
        // From 2 hours on, CollectorFacts words the interval. Shorter ones are given in whole
        // minutes: 3000 seconds reads as 50.
        return CollectorFacts.Hours(seconds) >= 2
            ? CollectorFacts.Frequency(seconds)
            : Translator.PhraseVar("collectorinfo_frequencyVarMin", (int)MathF.Round((float)seconds / 60)).ToUpperInvariant();
    }

    private void ShowUpgradeInfo(ICollectorEntity collector)
    {
        IUpgradeableCurrency card = _collectorUpgradeableCurrency;
        IModifierData[] modifiers = UpgradeFacts.Modifiers(card);
        RarityVisualData reward = _rewardCurrency.RarityLooks();
        _statsGroup.SetActive(card.isMaxLevel);
        _upgradeRewardGroup.SetActive(!card.isMaxLevel && modifiers.Length == 1);
        // There is no level after the last one, and the code below asks each modifier for its
        // amount at currentLevel + 1.
        if (card.isMaxLevel) return;
        if (modifiers is [var only])
        {
            // Starts from the base payout, not the current one, so that the next level's amount is
            // applied to a figure without this level's modifier. Apply changes the value in place
            // through ref.
            double value = collector.collectorBalanceData.basePayout;
            only.modifierCategoryData.Apply(only.GetAmount(card.currentLevel + 1), ref value);
            _upgradeRewardImage.Sprite = reward.Icon;
            _upgradeRewardAmount.Text = $" x{value}";
            return;
        }
        // Reached with several modifiers or with none; an empty array simply creates no lines.
        foreach (IModifierData modifier in modifiers)
        {
            var line = _modifierDisplayTemplate.Create<CharacterUpgradeModifierDisplay>(_statDisplayParent);
            line.Initialize(card, modifier, collector, reward);
            line.Refresh(card.currentLevel + 1, onlyShowCurrentLevel: false, hideEmptyModifiers: true);
        }
    }
}
