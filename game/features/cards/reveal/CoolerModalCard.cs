/*
 * Reveals one reward by looking up its currency, playing an optional starting animation and
 * handing the amounts to one of two faces, while the other is switched off. The faces look the
 * currency up again through the shared FindCurrency. On its first successful Initialize the card
 * also subscribes to the modal above it, whose collect signal sends the animator to "Idle", and it
 * unsubscribes when destroyed.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Features.Cards;

/// <summary>The card of one reward as it is revealed. Of its two faces it shows the one that suits the currency.</summary>
public class CoolerModalCard : Component
{
    [Authored]
    private CoolerModalCharacterCard _characterCard = null!;

    [Authored]
    private CoolerModalGenericCard _genericCard = null!;

    [Authored]
    public Animator animator = null!;

    [Authored]
    private SceneObject _eventTagDisplay = null!;

    [Authored]
    public Particles SparkleParticleSystem = null!;

    private CoolerModal? _coolerModal;

    /// <summary>The currency of that reward; null, and reported, when the loaded content has none.</summary>
    public static ICurrency? FindCurrency(CoolerModal.DisplayCurrencyAmount currencyAmount)
    {
        string id = currencyAmount.currencyId;
        // The lookup is told to fail silently because the next line reports the miss itself, with
        // the id. The exception is logged and not thrown, so callers have to handle null.
        ICurrency? currency = PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>().GetCurrency(id, silentFailure: true);
        if (currency is null) Debug.LogException(new CurrencyNotFoundException($"Could not find currency with id ({id})"));
        return currency;
    }

    /// <param name="countUp">Shows how many the player holds now, instead of how many came.</param>
    public void Initialize(
        CoolerModal.DisplayCurrencyAmount currencyAmount, bool countUp, bool animateCountDisplay, string? animationState = null, bool forceHideNew = false)
    {
        // An unknown currency leaves the card as it was: no animation, no face and no
        // subscription.
        if (FindCurrency(currencyAmount) is not { } currency) return;
        if (!string.IsNullOrWhiteSpace(animationState)) animator.Play(animationState);
        _eventTagDisplay.SetActive(CardLooks.IsEventContent && currency is IUpgradeableCurrency);

        // This is null for a currency that can't be upgraded, which therefore gets the generic
        // face. A business gets the character face only when the count is animated; a character
        // gets it either way.
        CurrencyType? cardType = (currency as IUpgradeableCurrency)?.currencyData.CurrencyType;
        if (cardType == CurrencyType.CardCharacter || (cardType == CurrencyType.CardBusiness && animateCountDisplay))
            ShowCharacterCard(currencyAmount, countUp, animateCountDisplay, forceHideNew);
        else
            ShowGenericCard(currencyAmount);

        // Initialize may run again on the same card. The kept modal stops a second subscription,
        // which would call the handler twice for one signal.
        if (_coolerModal is not null) return;
        _coolerModal = GetInParents<CoolerModal>(inactive: true);
        _coolerModal?.OnCoolerCollectReady += HandleOnCoolerCollectReady;
    }

    public void ShowCharacterCard(CoolerModal.DisplayCurrencyAmount currencyAmount, bool countUp, bool animateCountDisplay, bool forceHideNew)
    {
        _genericCard.Object.SetActive(false);
        _characterCard.Object.SetActive(true);
        _characterCard.Initialize(currencyAmount, countUp, animateCountDisplay, forceHideNew);
    }

    public void ShowGenericCard(CoolerModal.DisplayCurrencyAmount currencyAmount)
    {
        _characterCard.Object.SetActive(false);
        _genericCard.Object.SetActive(true);
        _genericCard.Initialize(currencyAmount);
    }

    public void HandleOnCoolerCollectReady() => animator.Play("Idle");

    /// <summary>
    /// Without this the modal's event would keep a reference to the destroyed card and still call
    /// its handler.
    /// </summary>
    protected override void OnDestroyed() => _coolerModal?.OnCoolerCollectReady -= HandleOnCoolerCollectReady;
}
