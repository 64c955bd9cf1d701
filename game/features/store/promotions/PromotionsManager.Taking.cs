using Core.Analytics;
using Server;
using Veltrane;

namespace Services.StoreService;

// Taking an offer. Nothing is paid for it.
public partial class PromotionsManager
{
    private readonly HashSet<object> _takesUnderWay = [];

    /// <summary>False, with nothing changed, while it is being taken, when it is used up, or when it holds nothing.</summary>
    /// <param name="showedPromoNag">The player was asked whether to really let it go.</param>
    public async Task<bool> PurchasePromotion(Promotion promotion, bool lastChance, bool showedPromoNag)
    {
        if (promotion.IsUsedUp) return false;
        return await Take(promotion, Grant, Finish);

        bool Grant()
        {
            if (!_dependencies.Resolve<Store>().TryGrant(promotion.StoreOfferData, out _)) return false;
            promotion.Save.purchasedCount++;
            return true;
        }

        void Finish()
        {
            if (!promotion.Available) promotion.Save.active = false;
            AnalyticsMediator.Report(platform => platform.OnPurchasePromotionPurchase(
                promotion.StoreOfferData, promotion.Data.id, promotion.Data.duration, lastChance, promotion.Save.uniqueId ?? "", showedPromoNag));
        }
    }

    /// <summary>Takes the bank's offer, which is no promotion.</summary>
    /// <param name="offerOverrideId">How analytics call it, unless it is blank.</param>
    public Task<bool> PurchasePromotion(IStoreOfferData storeOffer, string? offerOverrideId)
    {
        var bank = _dependencies.Resolve<BankService>();
        string id = string.IsNullOrWhiteSpace(offerOverrideId) ? storeOffer.id : offerOverrideId;
        return Take(bank, Grant, () => AnalyticsMediator.Report(platform => platform.OnPurchasePromotionPurchase(storeOffer, id, 0, false, id, false)));

        bool Grant()
        {
            if (_entityStats.IsInEvent) return false;
            bank.ClaimBank();
            return true;
        }
    }

    /// <summary>What a tap on a promotion does: it opens its dialog, or takes it at once. True when it was taken.</summary>
    public Task<bool> OpenOrTake(Promotion? promotion, bool showConfirmation)
    {
        if (promotion is not null && !showConfirmation) return PurchasePromotion(promotion, lastChance: false, showedPromoNag: false);
        if (promotion is not null) DisplayPromotionPopup(promotion, lastChance: false);
        return Task.FromResult(false);
    }

    private async Task<bool> Take(object offer, Func<bool> grant, Action finish)
    {
        if (!_takesUnderWay.Add(offer)) return false;
        try
        {
            if (!grant()) return false;
            await UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false);
            // A save that isn't due ends at once, which is too soon to keep off a second press.
            await Task.Yield();
            finish();
            return true;
        }
        finally
        {
            _takesUnderWay.Remove(offer);
            OnChange?.Invoke();
        }
    }
}
