using Core;
using Veltrane;

namespace UI.Modals;

/// <summary>Lists the free offers, and leads to the offer wall.</summary>
public class FreeOffersModal : Modal
{
    [Authored]
    private FreeOfferItem[] _freeOffers = null!;

    [Authored]
    private Button _offerWallButton = null!;

    private bool _areRowsSetUp;

    /// <summary>The thanks for an offer come in front of the list, and not only when the player has closed it.</summary>
    public override bool ComesLast => true;

    public override void Initialize()
    {
        base.Initialize();
        if (!GoogleTestLab.IsInTestLab) _offerWallButton.Clicked.Add(ShowOfferwall);
    }

    public override void OnShown()
    {
        InstantiateOffers();
        OfferWhatIsOnTheWall().DoNotAwait();
    }

    /// <summary>Sets the rows up the first time; afterwards they only show what has changed.</summary>
    public void InstantiateOffers()
    {
        foreach (FreeOfferItem row in _freeOffers)
        {
            if (_areRowsSetUp) row.Refresh();
            else row.Initialize(DependencyContainer.Resolve<FreeOffers>(), DependencyContainer.Resolve<ICurrencyManager>(), _screenManager);
        }
        _areRowsSetUp = true;
    }

    public void ShowOfferwall()
    {
        if (OfferWallPage.Start()) _screenManager.ShowModal<OffersPendingModal>(forceToTopOfQueue: false);
    }

    private async Task OfferWhatIsOnTheWall()
    {
        bool hasOffers = await OfferWallPage.HasOffers();
        if (this.Exists()) _offerWallButton.Object.SetActive(hasOffers);
    }
}
