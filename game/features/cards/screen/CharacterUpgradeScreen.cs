using System.Collections;
using System.Numerics;
using Core;
using Core.Analytics;
using Features.Cards;
using Veltrane;

namespace UI.Screens;

/// <summary>The cards of the people and the collectors, in a grid.</summary>
public class CharacterUpgradeScreen : SeasonFilterScreen
{
    public const int CARD_NUMBER_PER_ROW = 3;

    /// <summary>A row of the grid, whose <see cref="LayoutElement"/> says how high rows are.</summary>
    [Authored]
    private Template _cardsCell = null!;

    /// <summary>The tags and rarities whose cards make up the whole list, in order.</summary>
    [Authored]
    private List<string> _defaultCardSetOrder = [];

    /// <summary>Those whose cards matter on every day.</summary>
    [Authored]
    private List<string> _coreCardSetOrder = [];

    [Authored]
    private CardScrollView _characterCardsScrollView = null!;

    /// <summary>Shown in a content that has no people.</summary>
    [Authored]
    private SceneObject _emptyNote = null!;

    /// <summary>By how much a card that was jumped to grows, over one beat.</summary>
    [Authored]
    private Curve pulseCurve = null!;

    [Authored(Optional = true)]
    private int numberOfPulsesForAttract = 3;

    private ICurrencyManager _currencyManager = null!;
    private ICurrency[] _currencies = [], _currenciesAllSeason = [], _currenciesThisSeason = [];
    private List<CharacterPanelData> _data = [];
    private Node? _cardToPulse;
    private float _pulse, _pulseLength, _pulseEnd;

    /// <summary>From a jump until its card is found; for good when the list has no such card.</summary>
    public bool WaitingForJumpToAnchor { get; private set; }

    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        _currencyManager = container.Resolve<ICurrencyManager>();
        var stats = container.Resolve<EntityStats>();
        _currenciesAllSeason = CardSets.Of(_defaultCardSetOrder, _currencyManager);
        if (stats.IsInEvent)
        {
            _toggleParent.SetActive(false);
            SetAndSpawnCards(_currenciesAllSeason);
            return;
        }
        _currenciesThisSeason = CardSets.OfStage(_coreCardSetOrder, _currencyManager, stats);
        OfferFilter();
    }

    public override void Refresh()
    {
        base.Refresh();
        _cardCountDisplay.Text = $"{_currencies.Count(card => card.obtained)}/{_currencies.Length}";
        _characterCardsScrollView.Refresh(_data);
    }

    public void ScrollToTop() => _characterCardsScrollView.ScrollToTop();

    /// <summary>Null while the card's row is out of view.</summary>
    public UpgradeableCurrencyCard? GetCard(string characterCurrencyId) => _characterCardsScrollView.GetCardById(characterCurrencyId);

    /// <summary>Scrolls to the card, as soon as the screen is ready, and lets it beat. Nobody is called when the list has no such card.</summary>
    public void JumpToAnchor(string cardId, Action? onComplete = null)
    {
        WaitingForJumpToAnchor = true;
        StartRoutine(Steps());

        IEnumerator Steps()
        {
            while (!_initialized) yield return null;
            _characterCardsScrollView.GoToCardById(cardId, (() => Attract(cardId)) + onComplete);
        }
    }

    public void Close() => DependencyContainer.Resolve<ScreenManager>().CurrentScreen = Type.MainScreen;

    /// <summary>Shows these cards, or those of all people when there are none.</summary>
    internal void SetAndSpawnCards(ICurrency[] cards)
    {
        _currencies = cards.Length > 0
            ? cards : _currencyManager.GetAllCurrencies<ICurrency>(currency => currency.currencyData.CurrencyType == CurrencyType.CardCharacter);
        float height = _cardsCell.Peek<LayoutElement>()!.PreferredHeight;
        _data = [.. _currencies.Chunk(CARD_NUMBER_PER_ROW).Select(row => new CharacterPanelData(row, height))];
        _emptyNote.SetActive(_data.Count == 0);
        _characterCardsScrollView.Initialize(_data, () => BecomeReady().DoNotAwait());
    }

    protected override void ShowList(FilterType filter) => SetAndSpawnCards([.. CardsOf(filter)]);

    protected override IEnumerable<ICurrency> CardsOf(FilterType filter) => filter == FilterType.ALL_SEASONS ? _currenciesAllSeason : _currenciesThisSeason;

    protected override void ReportFilter(string name) => AnalyticsMediator.Report(platform => platform.OnAllSeasonToggle(name));

    protected override void OnEnabled() => ScrollToTop();

    protected override void OnDisabled() => EndPulse();

    protected override void OnFrame()
    {
        if (_cardToPulse is null) return;
        _pulse += GameTime.Delta;
        if (_pulse < _pulseEnd) _cardToPulse.LocalScale = new Vector3(1 + pulseCurve.Evaluate(_pulse % _pulseLength));
        else EndPulse();
    }

    /// <summary>Gives the grid two frames to settle. No routine: that would end if the player left again at once.</summary>
    private async Task BecomeReady()
    {
        await Task.Yield();
        await Task.Yield();
        _initialized = true;
    }

    private void Attract(string cardId)
    {
        if (GetCard(cardId) is not { } card) return;
        WaitingForJumpToAnchor = false;
        EndPulse();
        (_cardToPulse, _pulse, _pulseLength) = (card.Node, 0, pulseCurve.Length);
        _pulseEnd = _pulseLength * numberOfPulsesForAttract;
    }

    private void EndPulse()
    {
        _cardToPulse?.LocalScale = Vector3.One;
        _cardToPulse = null;
    }
}
