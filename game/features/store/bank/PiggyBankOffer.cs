/*
 * Draws the bank's content from BankService and redraws it when the bank grows or is claimed.
 * OnStarted resolves the service and subscribes to both signals; growth comes through the
 * service's delegate, claims through the action manager. A tap starts the purchase if the bank is
 * enabled and purchasing is switched on, and otherwise shows a modal.
 */
using Core;
using Localization;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>The bank's tile in the store: shows what it holds and how often it can be claimed yet, and claims it when tapped.</summary>
public class PiggyBankOffer : Component, IPointerDown, IPointerUp, IPointerClick
{
    private static readonly Color Pressed = new(0.9f, 0.9f, 0.9f, 1);

    /// <summary>Called when the last claim has ended the bank.</summary>
    public Action? onPurchased;

    [Authored]
    private Picture backgroundImage = null!;

    [Authored]
    private Label bankAmountDisplay = null!;

    [Authored]
    private Label messageDisplay = null!;

    [Authored(Optional = true)]
    private SceneObject? bestDealBadge;

    private BankService? _bankService;

    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    public void OnPointerDown(PointerInfo pointer) => backgroundImage.Color = Pressed;

    public void OnPointerUp(PointerInfo pointer) => backgroundImage.Color = Color.White;

    public void OnPointerClick(PointerInfo pointer)
    {
        if (_bankService is { BankEnabled: true } && PexilRemoteConfig.Instance.BankPurchasingEnabled) _bankService.StartPurchasingBank().DoNotAwait();
        else Container.Resolve<ScreenManager>().ShowModal<PromoNotFoundModal>(forceToTopOfQueue: false);
    }

    protected override void OnStarted()
    {
        _bankService = Container.Resolve<BankService>();
        _bankService.OnBankAwarded += OnBankIncreased;
        // Needed besides the delegate, because ClaimBank changes the amount without invoking
        // OnBankAwarded.
        this.Listen<BankClaimedEvent>(Container.Resolve<IActionManager>(), OnBankClaimed);
        ShowAmount();
    }

    protected override void OnDestroyed()
    {
        // The service's delegate would otherwise go on calling a destroyed tile. The null check
        // covers a tile destroyed before it started.
        if (_bankService is not null) _bankService.OnBankAwarded -= OnBankIncreased;
    }

    private void OnBankIncreased(double startingAmount, double deltaAmount) => ShowAmount();

    private void OnBankClaimed(BankClaimedEvent claimed)
    {
        // ClaimBank queues the event after settling BankEnabled, so this already tells whether
        // another filling follows.
        if (_bankService!.BankEnabled) ShowAmount();
        else onPurchased?.Invoke();
    }

    private void ShowAmount()
    {
        double amount = _bankService!.Amount;
        // Truncated to match the claim, which pays whole units: 1749.9 counts as 1749 here.
        bankAmountDisplay.Text = $"<size=60%>{SpriteTag.Of("Icon_Quisp")}</size>x{Translator.AbbreviateNumberShort(Math.Truncate(amount))}";
        // The last claim has a phrase of its own; other counts, zero included, go into the general
        // one.
        messageDisplay.Text = _bankService.ClaimsLeft == 1 ? Translator.Phrase("bank_offer_last") : Translator.PhraseVar("bank_offer_body", _bankService.ClaimsLeft);
        bestDealBadge?.SetActive(amount >= BankService.BestDealAmount);
    }
}
