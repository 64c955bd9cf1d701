/*
 * Offers up to two ways to more of a currency: the store's packs and the free offers. Initialize
 * writes the texts and wires both buttons, each of which closes the dialog and leads on.
 * ShowWhatLeadsOn then shows only the buttons that have something behind them, and picks the
 * message to match.
 */
using Core;
using Localization;
using Services.StoreService;
using UI.Screens;
using Veltrane;

namespace UI.Modals;

/// <summary>Tells a player who is short of hard currency, or wants more, where there is some left.</summary>
public class GetMoreCurrencyModal : Modal
{
    [Authored]
    private Label _titleDisplay = null!;

    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Label _getMoreCurrencyButtonMessage = null!;

    [Authored]
    private Label _freeCurrencyButtonMessage = null!;

    [Authored]
    private Picture _currencyIconDisplay = null!;

    [Authored]
    private Button _getMoreCurrencyButton = null!;

    [Authored]
    private Button _freeCurrencyButton = null!;

    private string _currencyName = "<<CURRENCY>>";

    public void Initialize(ICurrency currency)
    {
        Initialize();
        ICurrencyVisualData visuals = currency.GetVisuals()!;
        _currencyName = visuals.CurrencyName;
        _titleDisplay.Text = Translator.PhraseVar("getcurrency_header", _currencyName);
        _getMoreCurrencyButtonMessage.Text = Translator.PhraseVar("getcurrency_storebutton_txt", _currencyName);
        _freeCurrencyButtonMessage.Text = Translator.PhraseVar("getcurrency_freebutton_txt", _currencyName);
        _currencyIconDisplay.Sprite = visuals.IconMedium;
        CloseAfter(_getMoreCurrencyButton, () => _screenManager.JumpToStoreAnchor(StoreScreen.StoreAnchors.BuyHardCurrency));
        CloseAfter(_freeCurrencyButton, () => DependencyContainer.Resolve<FreeOffers>().ShowWhatIsLeft(_screenManager));
        ShowWhatLeadsOn().DoNotAwait();
    }

    private async Task ShowWhatLeadsOn()
    {
        bool isAtMarket = DependencyContainer.Resolve<Store>().HasHardCurrencyLeft;
        // Set before the wait below, so that the store button doesn't depend on how long the free
        // offers take to answer.
        _getMoreCurrencyButton.Object.SetActive(isAtMarket);
        bool hasErrands = await DependencyContainer.Resolve<FreeOffers>().HasAnyLeft();
        // The dialog may have gone during the wait.
        if (!this.Exists()) return;
        _freeCurrencyButton.Object.SetActive(hasErrands);
        // Packs in the store decide first, whatever the free offers say. Without packs, free
        // offers give "getcurrency_taken", and with neither it is "getcurrency_midnight".
        _messageDisplay.Text = Translator.Phrase(isAtMarket ? "getcurrency_body" : hasErrands ? "getcurrency_taken" : "getcurrency_midnight");
    }
}
