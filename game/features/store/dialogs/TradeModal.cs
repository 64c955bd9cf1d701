/*
 * Presents a trade as two cards, the one to give and the one to get, each with a count and a
 * progress bar. Initialize applies an event's colours and wires the button that only closes;
 * SetTrade then fills both sides and ties the other two buttons to TradeService. Show spawns the
 * card for a side, while EntryDisplay writes its numbers.
 */
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows what the trade on offer takes and gives. Closing it leaves the offer where it is.</summary>
public class TradeModal : Modal
{
    // These two take an event's colours.
    [Authored]
    private Picture modalBackground = null!;

    [Authored]
    private Picture modalBackgroundHighlight = null!;

    [Authored]
    private Button confirmButton = null!;

    /// <summary>Only closes.</summary>
    [Authored]
    private Button rerollButton = null!;

    [Authored]
    private Button rejectButton = null!;

    [Authored]
    private RewardCardSpawner rewardCardSpawner = null!;

    [Authored]
    private EntryDisplay sourceDisplay = null!;

    [Authored]
    private EntryDisplay targetDisplay = null!;

    [Authored]
    private Picture targetIconImage = null!;

    [Authored]
    private Label _lastWordDisplay = null!;

    public override Button? PositiveButton => confirmButton;

    public override Button? NegativeButton => rejectButton;

    public override void Initialize()
    {
        base.Initialize();
        ThemeModal();
        rerollButton.Clicked.Add(Close);
    }

    public void SetTrade(TradeService tradeService, Trade trade)
    {
        var currencies = DependencyContainer.Resolve<ICurrencyManager>();
        // Checked once, when the trade is shown: a player who lacks the input amount can look at
        // the offer but not accept it.
        confirmButton.Interactable = currencies.HasCurrencyAmount(trade.InputAmount.currencyId, trade.InputAmount.currencyAmount);
        ICurrency output = currencies.GetCurrency(trade.OutputAmount.currencyId)!;
        Show(sourceDisplay, currencies.GetCurrency(trade.InputAmount.currencyId)!, trade.InputAmount.currencyAmount);
        Show(targetDisplay, output, trade.OutputAmount.currencyAmount);
        targetIconImage.Sprite = output.GetVisuals()?.IconMedium;
        // The cast gives null for an output that can't be upgraded, and the call gets that null.
        _lastWordDisplay.ShowLastWord(output as IUpgradeableCurrency, DependencyContainer);
        // Neither handler passes the trade on: both act on the service's current one, so the trade
        // given here has to be that one.
        CloseAfter(confirmButton, tradeService.AcceptCurrentTrade);
        CloseAfter(rejectButton, tradeService.RejectCurrentTrade);
    }

    private void ThemeModal()
    {
        // Outside an event the colours stay as they were authored.
        if (DependencyContainer.Resolve<IContent>() is not IEventContent) return;
        ColorTheme theme = VisualDataManager.Instance.GetColorTheme();
        modalBackground.Color = theme.backgroundColor;
        modalBackgroundHighlight.Color = theme.highLightColor;
    }

    private void Show(EntryDisplay entry, ICurrency currency, double amount)
    {
        entry.SetCurrency(currency);
        var card = rewardCardSpawner.SpawnRewardCard(currency, unlocked: true, amount, entry.cardParent, forceMainTheme: false).Get<RewardCard>()!;
        card.ShowNew(false);
        // Only some cards carry this component, hence the null check.
        card.Get<RewardCardCharacter>()?.HideNewBadge();
        card.ShowInfo(false);
        // Keeps the spawned card from catching taps, as it is only there to look at.
        card.Object.Add<Fader>().BlocksTaps = false;
    }

    /// <summary>One side of the trade: a card, and how many of it the player has.</summary>
    public class EntryDisplay
    {
        public LayoutRect cardParent = null!;
        public Label progressCountDisplay = null!;
        public Slider progressLevelDisplay = null!;

        /// <summary>
        /// Starts with the plain count and a full bar, which stay for currencies that aren't cards
        /// and for cards at their highest level. Other cards get the count against what the next
        /// level needs: 7 held and 20 needed reads "7/20", with the bar at levelProgress.
        /// </summary>
        public void SetCurrency(ICurrency currency)
        {
            progressCountDisplay.Text = Translator.AbbreviateNumberShort(currency.Get());
            progressLevelDisplay.NormalizedValue = 1;
            if (currency.currencyData.CurrencyType is not (CurrencyType.CardCharacter or CurrencyType.CardBusiness)) return;
            // Both card types must be upgradeable; one that isn't stops here with an error that
            // says so.
            var card = currency as IUpgradeableCurrency
                ?? throw new InvalidCastException("Could not cast the current currency type to IUpgradeableCurrency when it should be valid");
            if (card.isMaxLevel) return;
            progressCountDisplay.Text = $"{card.Get()}/{card.CardsNeeded()}";
            progressLevelDisplay.NormalizedValue = card.levelProgress;
        }
    }
}
