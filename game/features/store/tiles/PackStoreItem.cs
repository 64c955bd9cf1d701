using Localization;
using Services.StoreService;
using Veltrane;

namespace UI;

/// <summary>The tile of a pack that costs nothing, once a day. It can be given another pack at any time.</summary>
public abstract class PackStoreItem : Component
{
    [Authored]
    private Label _nameDisplay = null!;

    [Authored]
    private Picture _iconDisplay = null!;

    [Authored]
    private Label _amountDisplay = null!;

    [Authored]
    private SceneObject _percentageBackground = null!;

    [Authored]
    private Label _percentageDisplay = null!;

    [Authored]
    private Button _buyButton = null!;

    /// <summary>Stands in for the button's face until tomorrow.</summary>
    [Authored]
    private SceneObject _takenDisplay = null!;

    [Authored]
    private SceneObject _freeDisplay = null!;

    [Authored]
    private SceneObject banner = null!;

    [Authored]
    private Label bannerMessage = null!;

    protected IStoreOfferData _storeItem = null!;
    protected Store _store = null!;

    /// <summary>How much the pack holds.</summary>
    protected double Amount { get; private set; }

    /// <summary>By which the pack has its name and picture.</summary>
    protected virtual double UsualAmount => Amount;

    /// <param name="percentageToDisplay">How much more it holds than the smallest pack, for its size.</param>
    public virtual void Initialize(IStoreOfferData storeItem, ICurrencyManager currencyManager, Store store, double percentageToDisplay)
    {
        (_storeItem, _store) = (storeItem, store);
        CurrencyAmount contents = store.ContentsOf(storeItem)[0];
        Amount = contents.currencyAmount;
        _amountDisplay.Text = $"x{Amount}";
        _percentageDisplay.Text = Translator.PhraseVar("hardcurrency_percentmorebanner_txt", percentageToDisplay);
        _percentageBackground.SetActive(ShowsPercentage(percentageToDisplay));

        PurchaseTier tier = currencyManager.GetCurrency(contents.currencyId)!.GetVisuals()!.GetPurchaseTier(UsualAmount);
        _nameDisplay.Text = Translator.Phrase(tier.displayName ?? "").ToUpperInvariant();
        _iconDisplay.Sprite = tier.thumbnail;
        banner.SetActive(!string.IsNullOrWhiteSpace(tier.bannerMessage));
        bannerMessage.Text = Translator.Phrase(tier.bannerMessage ?? "");
        _buyButton.Clicked.Clear();
        _buyButton.Clicked.Add(OnClick);
        _buyButton.Clicked.Add(ShowState);
        ShowState();
    }

    public abstract void OnClick();

    protected abstract bool ShowsPercentage(double percentage);

    /// <summary>Midnight may come while the market is open.</summary>
    protected override void OnEnabled() => this.EverySecond(ShowState);

    private void ShowState()
    {
        if (_store is null) return;
        bool isTaken = _store.IsTakenToday(_storeItem);
        _takenDisplay.SetActive(isTaken);
        _freeDisplay.SetActive(!isTaken);
        // Disabled as a control it would pale, or not, by when the tap that took it ended.
        _buyButton.Enabled = !isTaken;
    }
}
