/*
 * Presents one promotion with its texts, rewards and remaining time, and tells its owner when it
 * is tapped or over. StoreScreen sets onTimeEnded and onClicked before it calls Initialize,
 * because Initialize may already invoke the first. After that UpdateTimer runs once a second and,
 * when the promotion is no longer available, reports the end through EndIfStillOver. The card
 * doesn't hide itself; that is left to the handler.
 */
using Core;
using Core.Utils;
using Localization;
using Services.StoreService;
using Veltrane;

namespace UI;

/// <summary>The special offer at the top of the store.</summary>
public class SpecialOfferCard : Component
{
    [Authored]
    private Label offerNameDisplay = null!;

    [Authored]
    private Label offerTitleDisplay = null!;

    [Authored]
    private Label offerMessageDisplay = null!;

    [Authored]
    private Label bestValueDisplay = null!;

    /// <summary>In hexadecimal digits.</summary>
    [Authored]
    private string timerColor = null!;

    [Authored]
    private Label timerDisplay = null!;

    [Authored]
    private Button purchaseButton = null!;

    /// <summary>The rewards take the last ones.</summary>
    [Authored]
    private MiniCardContainer[] cardContainers = null!;

    /// <summary>
    /// Invoked when the promotion is no longer available, and also by Initialize for one without
    /// rewards. It can come more than once, so a handler has to bear repetition.
    /// </summary>
    public Action? onTimeEnded;
    public Action<Promotion>? onClicked;

    public Promotion? Promotion { get; private set; }

    public void Initialize(Promotion promotion, Store store)
    {
        Promotion = promotion;
        offerNameDisplay.Text = promotion.Data.DisplayName.ToUpperInvariant();
        offerTitleDisplay.Text = promotion.Data.StoreTitle.ToUpperInvariant();
        offerMessageDisplay.Text = promotion.Data.storeDescription.ToUpperInvariant();
        bestValueDisplay.Text = promotion.Data.offerValue;

        CurrencyAmount[] rewards = store.ContentsOf(promotion.StoreOfferData);
        if (rewards.Length == 0)
        {
            // The owner can react before the exception cuts Initialize short; StoreScreen then
            // catches it in Fill.
            onTimeEnded?.Invoke();
            throw new InvalidDataException("There are no rewards in the given promo");
        }
        var currencies = PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>();
        // The containers are filled from the end. With five containers and two rewards three are
        // unused: 0 to 2 are hidden, 3 shows reward 0 and 4 shows reward 1. With more rewards than
        // containers this is 0, and the surplus isn't shown.
        int unused = Math.Max(cardContainers.Length - rewards.Length, 0);
        foreach ((int index, MiniCardContainer card) in cardContainers.Index())
        {
            card.root.SetActive(index >= unused);
            if (index >= unused) card.Show(currencies.GetCurrency(rewards[index - unused].currencyId)!, rewards[index - unused].currencyAmount);
        }
        UpdateTimer();
    }

    /// <summary>
    /// The handler is added once and looks up onClicked and Promotion at the tap, so Initialize can
    /// be called again for another promotion.
    /// </summary>
    protected override void OnCreated() => purchaseButton.Clicked.Add(() => onClicked?.Invoke(Promotion!));

    protected override void OnEnabled() => this.EverySecond(UpdateTimer);

    private void UpdateTimer()
    {
        if (Promotion is not { UsesTimer: true, Available: true, SecondsRemaining: > 0 and var remaining })
        {
            timerDisplay.Text = "";
            // Running out of time only blanks the label; it is Available that ends the card. The
            // check is posted and made again later, by when the card may be gone or hold another
            // promotion.
            if (Promotion is { Available: false }) MainThread.Post(EndIfStillOver);
            return;
        }
        timerDisplay.Text = Translator.PhraseVar("specialoffercard_timer_txt", timerColor, TimeConverter.PrettyTime(remaining, clipIfLong: true));
    }

    // The store may just be giving the card another promotion.
    private void EndIfStillOver()
    {
        if (this.Exists() && Promotion is { Available: false }) onTimeEnded?.Invoke();
    }

    /// <summary>The place of one reward.</summary>
    public class MiniCardContainer
    {
        public SceneObject root = null!;
        public Picture imageContainer = null!;
        public Picture modifierIcon = null!;
        public Label amountDisplay = null!;

        public void Show(ICurrency currency, double amount)
        {
            bool isCharacter = currency.currencyData.CurrencyType == CurrencyType.CardCharacter;
            modifierIcon.Object.SetActive(isCharacter);
            if (isCharacter) modifierIcon.Sprite = currency.GetVisuals<CharacterVisualData>()?.ModifierVisuals.ModifierIconSmall;
            imageContainer.Sprite = currency.GetVisuals()!.iconCard;
            amountDisplay.Text = StoreText.Times(amount);
        }
    }
}
