using System.Numerics;
using Core.Analytics;
using UI;
using UI.Modals;
using Veltrane;

namespace Core;

/// <summary>Rewards for things done outside the game. Each can be had once, whatever content is played.</summary>
public class FreeOffers(DependencyContainer container)
{
    public const string MailingList = "mailing_list";

    private readonly IFreeOffersData _freeOffersData = container.Resolve<IStaticDataManager>().GetData<IFreeOffersData>("free_offers_data")!;
    private readonly FreeOffersSavedData _freeOffersSavedData = PlayerSaveState.Instance.Root.SharedSave.FreeOffersSavedData;
    private readonly ICurrencyManager _currencyManager = container.Resolve<ICurrencyManager>();

    public bool HasCompletedOffer(string offerId) => _freeOffersSavedData.CompletedOffers.Contains(offerId);

    public FreeOffer? GetFreeOffer(string offerId) => _freeOffersData.Offers.Find(offer => offer.Id == offerId);

    /// <summary>Only those count that say so.</summary>
    public bool HasCompletedAllOffers() => _freeOffersData.Offers.TrueForAll(offer => !offer.CountTowardsAllOffersComplete || HasCompletedOffer(offer.Id));

    /// <summary>Whether <see cref="ShowWhatIsLeft"/> leads to anything that still pays.</summary>
    public async Task<bool> HasAnyLeft() => !HasCompletedAllOffers() || await OfferWallPage.HasOffers();

    /// <summary>Gives the offer, or null when it was completed before. An unknown id is an error.</summary>
    /// <param name="award">False when somebody else pays.</param>
    public FreeOffer? SetOfferAsComplete(string offerId, SprayVisuals sprayVisuals, bool award)
    {
        if (HasCompletedOffer(offerId)) return null;
        FreeOffer offer = GetFreeOffer(offerId) ?? throw new ArgumentException($"Could not find offer : {offerId} in free offers");
        AnalyticsMediator.Report(platform => platform.OnSocialOffer(offerId, offer.Amount));
        _freeOffersSavedData.CompletedOffers.Add(offerId);
        if (award) _currencyManager.AddCurrencyAmount(offer.Currency, offer.Amount, "offer_" + offerId, Vector2.Zero, sprayVisuals, ParticleCount.Default);
        return offer;
    }

    /// <summary>Opens the list of offers, or the offer wall for a player who has done them all.</summary>
    public void ShowWhatIsLeft(ScreenManager screenManager)
    {
        if (HasCompletedAllOffers()) OfferWallPage.Start();
        else screenManager.ShowModal<FreeOffersModal>(forceToTopOfQueue: false);
    }
}
