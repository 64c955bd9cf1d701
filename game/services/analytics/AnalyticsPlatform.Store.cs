/*
 * Turns store, promotion, gacha, trade, currency and e-mail happenings into named events. A method
 * here packs its arguments into an anonymous object for OnEvent, which reads the properties by
 * reflection and passes them to the service's OnEventDictionary. The C# property names and their
 * order are therefore what the service receives. In-app purchases share OnPurchase, trades share
 * OnTrade, and opened gachas go through WithRewards. Balances and the earn rate are read when the
 * method runs, so for a call that waited in a service's queue they are those of the later moment.
 */
using Platform.Store;
using Server;
using Veltrane;

namespace Core.Analytics;

// The store, and everything else that hands the player something outside the idle loop.
public partial class AnalyticsPlatform
{
    /// <summary>
    /// promotion_id, time_limit and unique_promo_id lend their own names to the event, so renaming
    /// one of these C# parameters changes what is sent; product_id is named explicitly.
    /// </summary>
    public virtual void OnPurchasePromotionOffer(IStoreOfferData product, string promotion_id, double time_limit, string unique_promo_id) =>
        OnEvent("promo_offered", new { product_id = product.StoreProductId, promotion_id, time_limit, unique_promo_id });

    public virtual void OnPurchasePromotionOfferLastChance(IStoreOfferData product, string promotion_id, double time_limit, string unique_promo_id) =>
        OnEvent("promo_offered_last_chance", new { product_id = product.StoreProductId, promotion_id, time_limit, unique_promo_id });

    /// <summary>
    /// Unlike the two offer events, the purchase also carries both balances and the earn rate, and
    /// tells by last_chance which kind of offer was taken.
    /// </summary>
    public virtual void OnPurchasePromotionPurchase(
        IStoreOfferData product, string promotion_id, double time_limit, bool last_chance, string unique_promo_id, bool showed_promo_nag) =>
        OnEvent("promo_purchased", new
        {
            product_id = product.StoreProductId,
            promotion_id,
            time_limit,
            last_chance,
            unique_promo_id,
            showed_promo_nag,
            soft_currency,
            hard_currency,
            cash_earn_rate,
        });

    /// <param name="productCostUsd">For the services that count revenue.</param>
    public virtual void OnInAppPurchase(StoreProduct product, decimal productCostUsd, string? orderId) =>
        OnPurchase("in_app_purchase", product, orderId);

    /// <summary>
    /// No order id is passed in here, so the product's own is used; when that is null, OnPurchase
    /// falls back to the transaction id.
    /// </summary>
    public virtual void OnInitiateInAppPurchase(StoreProduct product) => OnPurchase("initiate_in_app_purchase", product, product.OrderId);

    public virtual void OnPurchasingInitializationError(string error) => OnEvent("purchasing_init_error", new { error });

    /// <summary>
    /// error_details is named by hand, because the shorthand would send the key as errorDetails.
    /// </summary>
    public virtual void OnPurchasingError(string error, string errorDetails) => OnEvent("purchasing_error", new { error, error_details = errorDetails });

    public virtual void OnBankEarned(double starting_amount, double amount_earned, int claim_count) =>
        OnEvent("bank_earned", new { starting_amount, amount_earned, claim_count });

    public virtual void OnBankClaimed(double payout, int purchase_count) => OnEvent("bank_claimed", new { payout, purchase_count });

    /// <summary>
    /// These keys go out in camel case, as the parameters are written: timeAmount, purchaseTier,
    /// offerId, cost. OnTimeSkipPurchased sends the same four, so the two events can be compared
    /// field by field.
    /// </summary>
    public virtual void OnTimeSkipView(double timeAmount, int purchaseTier, string offerId, double cost) =>
        OnEvent("time_skip_view", new { timeAmount, purchaseTier, offerId, cost });

    public virtual void OnTimeSkipPurchased(double timeAmount, int purchaseTier, string offerId, double cost) =>
        OnEvent("time_skip_purchased", new { timeAmount, purchaseTier, offerId, cost });

    public virtual void OnSocialOffer(string offer_id, double hard_currency) => OnEvent("social_offer", new { offer_id, hard_currency });

    /// <summary>
    /// WithRewards adds one key per currency and sums repeats: rewards of 5 and 3 of a currency "x"
    /// give a single reward_x of 8. An empty list leaves only type and sub_type.
    /// </summary>
    public virtual void OnOpenGacha(string type, string sub_type, IEnumerable<CurrencyAmount> rewards) =>
        OnEventDictionary("open_gacha", WithRewards(new { type, sub_type }, rewards));

    public virtual void OnSkipGacha(string type) => OnEvent("skip_gacha", new { type });

    public virtual void OnTradeOffered(Trade trade) => OnTrade("trade_offered", trade);

    public virtual void OnTradeAccepted(Trade trade) => OnTrade("trade_accepted", trade);

    public virtual void OnTradeRejected(Trade trade) => OnTrade("trade_rejected", trade);

    public virtual void OnTradeRerolled(Trade trade) => OnTrade("trade_rerolled", trade);

    /// <summary>
    /// The keys are taken from the member names of the error object, so renaming a member there
    /// renames the parameter here.
    /// </summary>
    public virtual void OnDeeplinkRedeemFail(DeepLinkAnalyticErrorObject errorObject) => OnEvent("deeplink_redeem_fail", new
    {
        errorObject.missingsub1string,
        errorObject.missingvaluestring,
        errorObject.sub1stringempty,
        errorObject.missingid,
        errorObject.expired,
        errorObject.missingcurrencyamount,
        errorObject.missingcurrencyid,
    });

    public virtual void OnCurrencyUserUpdateAck(string update_title, string update_message, string source, string currency_type, double currency_amount) =>
        OnEvent("user_update_ack", new { update_title, update_message, source, currency_type, currency_amount });

    public virtual void OnViewNewsFeature(string news_feature_id) => OnEvent("news_view", new { news_feature_id });

    /// <summary>
    /// Without an object OnEvent hands null to OnEventDictionary, so an override that reads the
    /// parameters has to allow for null.
    /// </summary>
    public virtual void OnEmailCollectionModalShown() => OnEvent("email_modal_shown");

    public virtual void OnEmailCollectionModalDismissed(string next_popup_date, int dismiss_count) =>
        OnEvent("email_modal_dismissed", new { next_popup_date, dismiss_count });

    public virtual void OnEmailCollectionModalSubmit() => OnEvent("email_modal_submit");

    public virtual void OnEmailCollectionModalRewardGranted() => OnEvent("email_modal_reward_granted");

    public virtual void OnEmailSignUpPrompt(string state) => OnEvent("email_signup_prompt", new { state });

    public virtual void OnEmailSubmitted(string state) => OnEvent("email_submitted", new { state });

    public virtual void OnEmailSignUpError(string error, string email) => OnEvent("email_signup_error", new { error, email });

    /// <summary>
    /// Only a null order id falls back to the transaction id; an empty one is sent as it is.
    /// Reading cash_earn_rate also updates the service's stored maximum: after a rate of 50, a
    /// current rate of 30 still sends 50.
    /// </summary>
    private void OnPurchase(string eventName, StoreProduct product, string? orderId) => OnEvent(eventName, new
    {
        product_id = product.Id,
        localized_price = product.LocalizedPrice,
        currency_code = product.CurrencyCode,
        order_id = orderId ?? product.TransactionId,
        soft_currency,
        hard_currency,
        cash_earn_rate,
    });

    /// <summary>
    /// The input amount fills the trade_ keys and the output amount the reward_ keys, alike for
    /// offered, accepted, rejected and rerolled trades.
    /// </summary>
    private void OnTrade(string eventName, Trade trade) => OnEvent(eventName, new
    {
        trade_card_id = trade.InputAmount.currencyId,
        trade_qty = trade.InputAmount.currencyAmount,
        reward_card_id = trade.OutputAmount.currencyId,
        reward_qty = trade.OutputAmount.currencyAmount,
    });
}
