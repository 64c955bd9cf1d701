using Core;
using Server;
using Services;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>One row of the free offers: its button opens the offer's page, and the player's return settles it.</summary>
public class FreeOfferItem : Component
{
    [Authored]
    public string FreeOfferID = null!;

    /// <summary>The thanks for an offer that pays at once.</summary>
    [Authored(Optional = true), Phrase]
    public string OfferCompleteLocKey = "";

    [Authored]
    private Picture _currencyIcon = null!;

    [Authored]
    private Label _currencyAmountDisplay = null!;

    [Authored]
    private Label _currencyAmountCompletedDisplay = null!;

    /// <summary>Covers the amount that was earned until it has been.</summary>
    [Authored]
    private Button _offerButton = null!;

    // Only the row of the mailing list has these.
    [Authored(Optional = true)]
    private Label? _signUpLabel;

    [Authored(Optional = true)]
    private SceneObject? _signUpAlertIcon;

    private ScreenManager _screenManager = null!;
    private FreeOffers _freeOffers = null!;
    private FreeOffer _freeOffer = null!;
    private bool _freeOfferClicked;

    private bool IsCompleted => _freeOffers.HasCompletedOffer(FreeOfferID);

    public void Initialize(FreeOffers freeOffers, ICurrencyManager currencyManager, ScreenManager screenManager)
    {
        (_freeOffers, _screenManager) = (freeOffers, screenManager);
        _freeOfferClicked = false;
        _freeOffer = freeOffers.GetFreeOffer(FreeOfferID) ?? throw new ArgumentException($"There is no free offer {FreeOfferID}");
        _currencyAmountDisplay.Text = _currencyAmountCompletedDisplay.Text = $"+{_freeOffer.Amount}";
        _currencyIcon.Sprite = currencyManager.GetCurrency(_freeOffer.Currency)?.GetVisuals()?.IconSmall;
        _offerButton.Clicked.Add(OnOfferButton);
        Refresh();
    }

    /// <summary>Shows what has become of the offer meanwhile.</summary>
    public void Refresh()
    {
        SetupSignUpButton();
        if (IsCompleted) SetCompleted();
    }

    public void SetCompleted()
    {
        _offerButton.Object.SetActive(false);
        _currencyAmountCompletedDisplay.Node.Parent!.Object.SetActive(true);
        _signUpAlertIcon?.SetActive(false);
    }

    /// <summary>Gives the row of the mailing list the words and the button for how far the player's address has come.</summary>
    public void SetupSignUpButton()
    {
        if (FreeOfferID != FreeOffers.MailingList) return;
        var standing = MailingListStanding.Of(_freeOffers);
        _signUpLabel!.Text = standing.Words;
        _signUpAlertIcon!.SetActive(standing == MailingListStanding.Pending);
        standing.Bind(_offerButton, _screenManager);
    }

    public void OnOfferButton()
    {
        _freeOfferClicked = true;
        StandIns.PageClosed -= OnPageClosed;
        StandIns.PageClosed += OnPageClosed;
        App.OpenAddress(GameSettings.Instance.GetFreeOfferUrl(FreeOfferID).Replace("[USER_ID]", UserService.Instance.GetEscapedUserId()));
    }

    protected override void OnAppFocused(bool focused)
    {
        // While a page of our own is up, the player hasn't come back from it.
        if (focused && !StandIns.IsSheetUp) OnReturn();
    }

    protected override void OnDestroyed() => StandIns.PageClosed -= OnPageClosed;

    private void OnPageClosed(Uri address)
    {
        StandIns.PageClosed -= OnPageClosed;
        OnReturn();
    }

    private void OnReturn()
    {
        if (!_freeOfferClicked || IsCompleted) return;
        if (!_freeOffer.RewardImmediately)
        {
            _screenManager.ShowModal<OffersPendingModal>(forceToTopOfQueue: false);
            return;
        }
        _freeOffers.SetOfferAsComplete(FreeOfferID, SprayVisuals.Enabled, award: true);
        _screenManager.ShowModal<FreeOfferCompleteModal>(forceToTopOfQueue: true)?.SetOffer(_freeOffer.Amount, OfferCompleteLocKey);
        SetCompleted();
    }
}
