using Core;
using Veltrane;

namespace UI.Screens;

/// <summary>The base of the screens that list either the cards that matter today, or all of them.</summary>
public abstract class SeasonFilterScreen : GameScreen
{
    private const float FaintAlpha = 0.5f;

    /// <summary>Holds the filter's controls.</summary>
    [Authored]
    protected SceneObject _toggleParent = null!;

    [Authored]
    protected Label _cardCountDisplay = null!;

    protected FilterType _filterType = FilterType.ALL_SEASONS;

    [Authored]
    private Slider _allSeasonSlider = null!;

    [Authored]
    private Toggle _allSeasonToggle = null!;

    [Authored]
    private Button _thisSeasonButton = null!, _allSeasonButton = null!;

    [Authored]
    private Picture _thisSeasonBgImage = null!, _allSeasonBgImage = null!;

    [Authored]
    private Label _thisSeasonTitle = null!, _allSeasonTitle = null!;

    /// <summary>Shown beside today's list while a card that only the other one has can rise.</summary>
    [Authored]
    private SceneObject _allSeasonAlert = null!;

    private ActionLayer? _actionLayer;

    /// <summary>Analytics are told these names.</summary>
    public enum FilterType
    {
        ALL_SEASONS = 0,
        THIS_SEASON = 1,
    }

    public void OnThisSeasonButton() => SetAllSeasonToggle(false);

    public void OnAllSeasonButton() => SetAllSeasonToggle(true);

    /// <summary>Lists all cards, or today's. Asking for the list that is shown does nothing.</summary>
    public void SetAllSeasonToggle(bool value)
    {
        FilterType filter = value ? FilterType.ALL_SEASONS : FilterType.THIS_SEASON;
        if (filter == _filterType) return;
        ShowList(filter);
        SetAlpha(value ? FaintAlpha : 1, _thisSeasonBgImage, _thisSeasonTitle);
        SetAlpha(value ? 1 : FaintAlpha, _allSeasonBgImage, _allSeasonTitle);
        _allSeasonSlider.Value = value ? 1 : 0;
        _allSeasonToggle.SetSilently(value);
        _filterType = filter;
        ReportFilter(filter.ToString());
        Refresh();
    }

    public override void Refresh() => CheckAllSeasonAlert();

    protected abstract void ShowList(FilterType filter);

    protected abstract IEnumerable<ICurrency> CardsOf(FilterType filter);

    protected abstract void ReportFilter(string name);

    protected static bool CanRise(ICurrency card) => card.obtained && card is IUpgradeableCurrency upgradeable && upgradeable.CanUpgrade();

    /// <summary>Begins with today's list, and lets the player choose.</summary>
    protected void OfferFilter()
    {
        SetAllSeasonToggle(false);
        _allSeasonToggle.Changed.Add(SetAllSeasonToggle);
        _thisSeasonButton.Clicked.Add(OnThisSeasonButton);
        _allSeasonButton.Clicked.Add(OnAllSeasonButton);
        _toggleParent.SetActive(true);
        _actionLayer = DependencyContainer.Resolve<ActionLayer>();
        _actionLayer.OnCurrencyChanged += OnCurrencyChanged;
    }

    protected override void OnDestroyed() => _actionLayer?.OnCurrencyChanged -= OnCurrencyChanged;

    // The coins change all the time, and no card costs any.
    private void OnCurrencyChanged(CurrencyChangedEvent change)
    {
        if (Object.ActiveInTree && change.currency.currencyData.id != DependencyContainer.Resolve<EntityStats>().GameCurrencyId) CheckAllSeasonAlert();
    }

    private void CheckAllSeasonAlert() => _allSeasonAlert.SetActive(
        _filterType == FilterType.THIS_SEASON
        && CardsOf(FilterType.ALL_SEASONS).Except(CardsOf(FilterType.THIS_SEASON)).Any(CanRise));

    private static void SetAlpha(float alpha, Picture background, Label title)
    {
        background.Color = background.Color.WithAlpha(alpha);
        title.Color = title.Color.WithAlpha(alpha);
    }
}
