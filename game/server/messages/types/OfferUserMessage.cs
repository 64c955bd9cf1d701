/*
 * Pays the rewards of a completed offer, shows a dialog for each and then marks the offer as
 * complete. Process fixes the order of these steps; derived messages change what counts as
 * complete, how a reward is granted and how the offer is closed.
 */
using Core;
using UI.Modals;
using Veltrane;

namespace Server;

/// <summary>The player has completed a free offer, or one of the offer wall.</summary>
public class OfferUserMessage : RewardsUserMessage
{
    protected const string Source = "source_offer";

    public string? offer_type;

    protected virtual bool IsComplete => !string.IsNullOrEmpty(offer_type);

    public override Task<UserMessageResult> Process(DependencyContainer dependencies)
    {
        if (dependencies.TryResolveNullable<FreeOffers>() is not { } offers
            || dependencies.TryResolveNullable<ScreenManager>() is not { } screens
            || dependencies.TryResolveNullable<ICurrencyManager>() is not { } currencies)
            return Pending;
        if (!IsComplete)
        {
            Debug.LogError("Could not process offer user update as offer type was empty");
            // Acknowledged although nothing was paid, since the same message told again would
            // still lack its type.
            return Processed;
        }
        // Checked before anything is paid: a pending message comes again whole, so paying two of
        // three rewards now would pay those two twice.
        if (FirstUnknownReward(currencies) is not null) return Pending;
        Quietly(screens, () => Array.ForEach(Rewards, reward => Grant(reward, currencies, screens)));
        CompleteOffer(offers);
        return Processed;
    }

    protected static void Pay(CurrencyUpdateAmount reward, ICurrencyManager currencies) =>
        TryAdd(currencies, reward.currencyId, reward.currencyAmount, Source, SprayVisuals.ManuallyCalled);

    protected virtual void Grant(CurrencyUpdateAmount reward, ICurrencyManager currencies, ScreenManager screens)
    {
        Pay(reward, currencies);
        screens.ShowModal<OfferwallCompleteModal>(forceToTopOfQueue: false)?.SetReward(reward.currencyId, reward.currencyAmount, Source);
    }

    protected virtual void CompleteOffer(FreeOffers offers)
    {
        try
        {
            // Grant has already paid the rewards, hence award: false. The type "offerwall" marks
            // no offer.
            if (offer_type != "offerwall") offers.SetOfferAsComplete(offer_type!, SprayVisuals.Disabled, award: false);
        }
        catch (Exception unknownOffer)
        {
            // The rewards are paid: unacknowledged, they would be paid again.
            Debug.LogException(unknownOffer);
        }
    }
}
