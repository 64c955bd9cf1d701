/*
 * Binds one panel of the renovation list to a business's card and redraws it as the game changes.
 * Initialize stores the card and its generator, looks up the services and static data, subscribes
 * to the action layer and then calls Refresh. The handlers for upgrades, unlocks and amounts also
 * end in Refresh, which picks the display for the card's state and leaves earnings, characters,
 * heading and costs to smaller methods. These read the fields that Initialize sets, so it has to
 * run first. Dispose undoes the subscriptions, both before the panel takes another card and when
 * it is destroyed.
 */
using Core;
using Core.Utils;
using Localization;
using UI.Modals;
using UI.Screens;
using Veltrane;
using Vuxo.Utils;

namespace UI;

/// <summary>One business's card: its room and people, what it earns, and what its next level takes. It is used again for other cards.</summary>
public sealed class RenovateGeneratorPanel : Component, IDisposable
{
    [Authored]
    private Picture _businessImage = null!;

    [Authored]
    private AddressableImage _businessAddressableImage = null!;

    [Authored]
    private SilhouetteSpriteSettings _generatorSilhouette = null!;

    /// <summary>
    /// Its object carries a Picture too, into which Refresh puts the closed room.
    /// </summary>
    [Authored]
    private SceneObject _closedTodayLabel = null!;

    [Authored]
    private Label _closedTodayWords = null!, _notFoundWords = null!;

    [Authored]
    private Label _generatorNameDisplay = null!, _levelDisplay = null!, automateLevelTitleDisplay = null!;

    [Authored]
    private Picture _generatorStickerDisplay = null!, _inSeasonContainer = null!;

    [Authored]
    private SceneObject _levelDot = null!, _upgradeableNotification = null!;

    [Authored]
    private Label _cashPerSecondDisplay = null!, _earningDisplay = null!, _earningRateDisplay = null!;

    /// <summary>
    /// Its object also carries the LevelUpButton that Refresh tells whether the card can be
    /// upgraded.
    /// </summary>
    [Authored]
    private Button _renovateButton = null!;

    [Authored]
    private Label _cardCountDisplay = null!, _upgradeCurrencyAmountDisplay = null!;

    [Authored]
    private Picture _gameCurrencyIconDisplay = null!, _upgradeCurrencyIconDisplay = null!;

    /// <summary>
    /// These follow the purchase of the business, not the finding of its card.
    /// </summary>
    [Authored]
    private SpriteReplacerByUnlocked[] _spriteReplacerByUnlocked = [];

    [Authored]
    private RenovateCharacterDisplay[] _characterDisplays = [];

    /// <summary>One of them is shown: for a card that can rise, one that isn't found yet, and one at its last level.</summary>
    [Authored]
    private SceneObject _openDisplay = null!, _closedDisplay = null!, _maxLevelDisplay = null!;

    [Authored]
    private Color _missingResourceColour, _headerTextColour, _seasonDisplayColour;

    /// <summary>For a card that isn't found yet.</summary>
    [Authored]
    private Color _lockedTextColour, _lockedDisplayColour;

    [Authored(Optional = true)]
    private string automateActiveIcon = "Icon_AutomateActive", automateInactiveIcon = "Icon_AutomateInactive";

    private EntityStats _entityStats = null!;
    private ScreenManager _screenManager = null!;
    /// <summary>
    /// Null until the first Initialize, which is how Dispose knows that there is nothing to
    /// unsubscribe from.
    /// </summary>
    private ActionLayer? _actionLayer;
    private IUpgradeableCurrency _upgradeableCurrency = null!;
    private IGenerator? _generator;
    /// <summary>
    /// Found through the card's main modifier and not through the generator, so a business outside
    /// the stage still has its pictures and its id.
    /// </summary>
    private IGeneratorData? _generatorData;

    public Button RenovateButton => _renovateButton;

    /// <summary>
    /// False without a generator, so code behind this check may use _generator without testing it
    /// for null.
    /// </summary>
    private bool IsPurchased => _generator is { generatorSavedData.isPurchased: true };

    /// <param name="generator">Null for a business that isn't part of the stage.</param>
    public async Task Initialize(DependencyContainer container, RenovateScreen renovateScreen, IUpgradeableCurrency currency, IGenerator? generator)
    {
        // Comes first because the panel may still listen for an earlier card; without it the
        // handlers below would be added a second time and each event would refresh twice.
        Dispose();
        (_upgradeableCurrency, _generator) = (currency, generator);
        _entityStats = container.Resolve<EntityStats>();
        _screenManager = container.Resolve<ScreenManager>();
        _actionLayer = container.Resolve<ActionLayer>();
        _generatorData = container.Resolve<IStaticDataManager>().GetData<IGeneratorData>(UpgradeFacts.MainModifier(currency).modifiableId!);
        _generatorNameDisplay.Text = currency.GetVisuals()!.CurrencyName;
        _gameCurrencyIconDisplay.Sprite = _entityStats.GameCurrency!.GetVisuals()?.IconSmall;
        // Needs _generatorData from above. Refresh doesn't repeat it, so these words stay as they
        // are until the next Initialize.
        ShowNextDay();
        // Refresh may return early on another screen, so the mark of an earlier card is taken away
        // here.
        _upgradeableNotification.SetActive(false);
        _renovateButton.Clicked.Add(OnRenovate);
        _actionLayer.OnCurrencyUpgraded += OnCurrencyUpgraded;
        _actionLayer.OnCurrencyUnlocked += OnCurrencyUnlocked;
        _actionLayer.OnCurrencyChanged += OnCurrencyChanged;
        // A failure is thrown again by this await, and Refresh is then not reached.
        await UpdateGeneratorImage();
        Refresh();
    }

    /// <summary>Lets go of the card that it showed.</summary>
    public void Dispose()
    {
        // Removes all click handlers, not just the one from Initialize. Removing an event handler
        // that isn't there does nothing, so a second Dispose does no harm.
        _renovateButton.Clicked.Clear();
        if (_actionLayer is null) return;
        _actionLayer.OnCurrencyUpgraded -= OnCurrencyUpgraded;
        _actionLayer.OnCurrencyUnlocked -= OnCurrencyUnlocked;
        _actionLayer.OnCurrencyChanged -= OnCurrencyChanged;
    }

    /// <summary>Does nothing while another screen is the current one.</summary>
    public void Refresh()
    {
        if (_screenManager.CurrentScreen != GameScreen.Type.RenovateScreen) return;
        IUpgradeableCurrency card = _upgradeableCurrency;
        // A card that isn't obtained counts as closed even if isMaxLevel is true, so the three
        // displays below exclude one another.
        bool canRise = card.obtained && !card.isMaxLevel;
        _upgradeableNotification.SetActive(card.obtained && card.CanUpgrade());
        _openDisplay.SetActive(canRise);
        _closedDisplay.SetActive(!card.obtained);
        _maxLevelDisplay.SetActive(card.obtained && card.isMaxLevel);
        // The card is owned, but its business isn't part of the current stage.
        _closedTodayLabel.SetActive(card.obtained && _generator is null);
        _closedTodayLabel.Get<Picture>()!.Sprite = _generatorData?.GetVisuals()?.ClosedRoom;
        // The room depends on level and purchase and may have changed. Without a generator the
        // closed room from Initialize stays right. A failure is logged inside the method, so
        // nothing is lost by not awaiting it.
        if (_generator is not null) UpdateGeneratorImage().DoNotAwait();
        ShowEarnings();
        ShowCharacters();
        ShowHeading(card.obtained);
        // What follows describes a step up. A card that isn't obtained or is at its last level
        // keeps the old button state and cost texts, while _openDisplay is inactive.
        if (!canRise) return;
        _renovateButton.Get<LevelUpButton>()!.Show(card.CanUpgrade());
        ShowCosts();
    }

    /// <summary>The weather can change the takings while the panel is shown.</summary>
    protected override void OnEnabled() => this.EverySecond(ShowEarnings);

    protected override void OnDestroyed() => Dispose();

    /// <summary>
    /// The event comes for other cards too, hence the comparison of ids.
    /// </summary>
    private void OnCurrencyUpgraded(IUpgradeableCurrency card)
    {
        if (card.upgradeableId == _upgradeableCurrency.upgradeableId) Refresh();
    }

    /// <summary>
    /// An obtained currency that isn't upgradeable gives null here and so doesn't match the card.
    /// </summary>
    private void OnCurrencyUnlocked(CurrencyObtainedEvent obtained)
    {
        if (this.Exists() && obtained.asUpgradeableCurrency?.upgradeableId == _upgradeableCurrency.upgradeableId) Refresh();
    }

    /// <summary>
    /// Two amounts matter to ShowCosts: the copies held of this card and the soft currency.
    /// Contains also accepts longer ids that have the soft currency's id within them.
    /// </summary>
    private void OnCurrencyChanged(CurrencyChangedEvent changed)
    {
        string id = changed.currency.currencyData.id;
        if (id == _upgradeableCurrency.upgradeableId || id.Contains(_entityStats.SoftCurrencyId!)) Refresh();
    }

    /// <summary>
    /// The upgrade data is taken for the current level and must exist for it. When ShowModal
    /// returns null, no modal is initialized and the panel is just refreshed.
    /// </summary>
    private void OnRenovate()
    {
        IUpgradeableCurrency card = _upgradeableCurrency;
        _screenManager.ShowModal<RenovateConfirmModal>(forceToTopOfQueue: false)?.Initialize(card.GetLevelUpgradeData(card.currentLevel)!, card);
        Refresh();
    }

    /// <summary>
    /// Works synchronously despite its Task: the result is already completed or already failed.
    /// Catching the exception here gets it logged even for Refresh, which doesn't await.
    /// </summary>
    private Task UpdateGeneratorImage()
    {
        try
        {
            _businessAddressableImage.ShowSprite(
                _generator is null ? _generatorData?.GetVisuals()?.ClosedRoom : _generator.VisualData!.RoomDisplay(_upgradeableCurrency.currentLevel));
            _businessImage.Color = Color.White;
            // A business that isn't in the stage isn't purchased either, so its closed room gets
            // the silhouette as well.
            if (IsPurchased) _generatorSilhouette.Hide();
            else _generatorSilhouette.Show();
            foreach (SpriteReplacerByUnlocked replacer in _spriteReplacerByUnlocked)
            {
                if (IsPurchased) replacer.ApplySprite();
                else replacer.ResetSprite();
            }
            return Task.CompletedTask;
        }
        catch (Exception failure)
        {
            Debug.Log(failure.ToString());
            return Task.FromException(failure);
        }
    }

    /// <summary>Says when the shop is in town, for as long as it isn't.</summary>
    private void ShowNextDay()
    {
        int? next = _entityStats.NextStageIndexOf(_generatorData!.id);
        _closedTodayWords.Text = Translator.Phrase(next is null ? "renovate_closed_for_good" : "renovate_closed_today");
        // Three cases: no further stage has the business, the current stage has it but its card
        // isn't found, or a later stage has it. Stage indices start at zero, so a next index of 3
        // is shown as stage 4.
        _notFoundWords.Text = next is null ? Translator.Phrase("renovate_closed_for_good")
            : next == _entityStats.CurrentStageIndex ? Translator.Phrase("renovate_not_found")
            : $"{Translator.Phrase("available_at")} {Translator.Phrase("stage_title")} {next + 1}";
    }

    /// <summary>
    /// Copes with a missing generator by showing zero income and the "not available" phrase, so the
    /// timer from OnEnabled may run before Initialize.
    /// </summary>
    private void ShowEarnings()
    {
        // A business that is purchased but not automated shows 0.00 per second here, while its
        // payout and speed still appear below. The dollar sign before the number is literal text,
        // not part of the interpolation.
        string income = _generator is not null && _generator.IsAutomated()
            ? $"{SpriteTag.Of(automateActiveIcon)}${Translator.AbbreviateNumberShort(_generator.payoutCurrencyPerSecond)}"
            : $"{SpriteTag.Of(automateInactiveIcon)}${Translator.Punctuate("0.00")}";
        _cashPerSecondDisplay.Text = $"{income}<size=60%>/{Translator.Phrase("generic_second_short")}";
        _earningDisplay.Text = IsPurchased ? Translator.AbbreviateNumberShort(_generator!.payout) : Translator.Phrase("generic_na");
        _earningRateDisplay.Text = IsPurchased ? TimeConverter.PrettyTime(_generator!.speed, decimals: true) : Translator.Phrase("generic_na");
    }

    /// <summary>
    /// Without a generator every slot is shown locked. With one, slots beyond its characters are
    /// hidden: 3 slots and 2 characters leave the third inactive.
    /// </summary>
    private void ShowCharacters()
    {
        for (int i = 0; i < _characterDisplays.Length; i++)
        {
            bool hasPlace = _generator is null || i < _generator.characters.Length;
            _characterDisplays[i].Object.SetActive(hasPlace);
            // The order of the tests matters: hasPlace keeps the index in range and IsPurchased
            // rules out a null generator before characters is read.
            if (hasPlace && IsPurchased && CardOf(_generator!.characters[i]) is { obtained: true } card) _characterDisplays[i].Initialize(card);
            else _characterDisplays[i].ShowLocked();
        }
    }

    /// <summary>
    /// Uses the first associated id, so a character needs at least one. A null result makes
    /// ShowCharacters show the slot as locked.
    /// </summary>
    private IUpgradeableCurrency? CardOf(ICharacter character) => _entityStats.GetUpgradeableCurrency(character.characterData.associatedUpgradeableCurrencyIds[0]);

    private void ShowHeading(bool obtained)
    {
        _levelDot.SetActive(obtained);
        _levelDisplay.Text = _upgradeableCurrency.currentLevel.ToStringFromZeroIndexed();
        _generatorStickerDisplay.Sprite = _generatorData?.GetVisuals()?.IconMedium;
        _generatorStickerDisplay.Get<Grayscale>()!.Enabled = !obtained;
        _generatorNameDisplay.Color = automateLevelTitleDisplay.Color = obtained ? _headerTextColour : _lockedTextColour;
        _inSeasonContainer.Color = obtained ? _seasonDisplayColour : _lockedDisplayColour;
    }

    private void ShowCosts()
    {
        // Relies on the order of the requirements: copies of the card first, soft currency second.
        // With fewer than two the old texts stay, and further ones are ignored.
        if (UpgradeFacts.Requirements(_upgradeableCurrency) is not [var cards, var soft, ..]) return;
        double held = _upgradeableCurrency.Get();
        string missingColour = _missingResourceColour.ToString()[..^2];
        // When copies are short, just the held number is coloured: with 3 of 5 the 3 gets the
        // missing colour and "/5" keeps the label's own.
        _cardCountDisplay.Text = held >= cards.requiredAmount ? $"{held}/{cards.requiredAmount}" : $"<{missingColour}>{held}</color>/{cards.requiredAmount}";
        _upgradeCurrencyIconDisplay.Sprite = _entityStats.SoftCurrency!.GetVisuals()?.IconSmall;
        _upgradeCurrencyAmountDisplay.Text = $"{soft.requiredAmount}";
        _upgradeCurrencyAmountDisplay.Color = _entityStats.SoftCurrencyAmount >= soft.requiredAmount ? Color.White : _missingResourceColour;
    }

    /// <summary>A picture that is another once the business is open.</summary>
    public class SpriteReplacerByUnlocked
    {
        [Authored]
        private Picture _image = null!;

        [Authored]
        private Sprite _spriteUnlocked = null!;

        /// <summary>
        /// Sets an override and leaves the picture's own sprite alone, so ResetSprite can bring
        /// that back by clearing the override.
        /// </summary>
        public void ApplySprite() => _image.OverrideSprite = _spriteUnlocked;

        public void ResetSprite() => _image.OverrideSprite = null;
    }
}
