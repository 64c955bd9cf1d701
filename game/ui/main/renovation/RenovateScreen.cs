using Core;
using Core.Analytics;
using Localization;
using Veltrane;

namespace UI.Screens;

/// <summary>The cards of the businesses, each on a panel from which it is upgraded.</summary>
public class RenovateScreen : SeasonFilterScreen
{
    [Authored]
    private RenovateScrollView _scrollView = null!;

    [Authored]
    private ScrollView _scrollRect = null!;

    /// <summary>The <see cref="LayoutElement"/> of this one and of the next says how high their cells are.</summary>
    [Authored]
    private Template _headerTemplate = null!;

    [Authored]
    private Template _panelTemplate = null!;

    /// <summary>A <see cref="RenovateScrollCell"/>.</summary>
    [Authored]
    private Template _scrollCell = null!;

    [Authored]
    private SceneObject _automatedStatsHeader = null!;

    [Authored]
    private Label _automatedBusinessesStat = null!;

    [Authored]
    private Label _automatedIncomeStat = null!;

    /// <summary>The room above the list of all businesses.</summary>
    [Authored(Optional = true)]
    private int _allSeasonHeaderBuffer = 5;

    /// <summary>The room that the header gets beyond its own.</summary>
    [Authored(Optional = true)]
    private int _thisSeasonHeaderBuffer = 30;

    private readonly List<GeneratorData> _generatorDatasThis = [], _generatorDatasAll = [];
    private EntityStats _entityStats = null!;

    public ScrollView Scrollrect => _scrollRect;

    public Canvas ScreenCanvas => Get<Canvas>()!;

    private float PanelHeight => HeightOf(_panelTemplate);

    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        _initialized = false;
        _entityStats = container.Resolve<EntityStats>();
        _scrollView.Initialize(_entityStats, _scrollCell, container, this);
        SpawnPanels();
        UpdateAutomatedStats();
        if (_entityStats.IsInEvent)
        {
            _toggleParent.SetActive(false);
            ShowList(_filterType = FilterType.THIS_SEASON);
        }
        else
        {
            OfferFilter();
        }
        _initialized = true;
    }

    public override void Refresh()
    {
        base.Refresh();
        if (_automatedStatsHeader.Active) UpdateAutomatedStats();
        ICurrency[] cards = [.. CardsOf(_filterType)];
        _cardCountDisplay.Text = $"{cards.Count(card => card.obtained)}/{cards.Length}";
    }

    /// <summary>The card that a lesson means: this one or, when it names none, the first of the list that can rise now. Null when none can.</summary>
    public string? FindCard(string cardId) => cardId is "" ? CardsOf(_filterType).FirstOrDefault(CanRise)?.currencyData.id : cardId;

    /// <summary>Goes back to the town.</summary>
    public override void Hide() => DependencyContainer.Resolve<ScreenManager>().CurrentScreen = Type.MainScreen;

    /// <summary>Null while the card's panel is out of view.</summary>
    public RenovateGeneratorPanel? GetGeneratorPanel(string upgradeableCurrencyId) => _scrollView.GetGeneratorPanelById(upgradeableCurrencyId);

    /// <summary>Scrolls to the card's panel. Nobody is called when the list has none.</summary>
    public void JumpToAnchor(string cardId, Action? onComplete = null) => _scrollView.GoToPanelById(cardId, onComplete);

    protected override void ShowList(FilterType filter)
    {
        _automatedStatsHeader.SetActive(filter == FilterType.THIS_SEASON);
        _scrollView.SetCollection(ListOf(filter), [], PanelHeight);
    }

    protected override IEnumerable<ICurrency> CardsOf(FilterType filter) => ListOf(filter).Select(entry => entry.Card).OfType<ICurrency>();

    protected override void ReportFilter(string name) => AnalyticsMediator.Report(platform => platform.OnAllSeasonBusinessToggle(name));

    protected override void OnEnabled()
    {
        _scrollRect.VerticalPosition = 1;
        this.EverySecond(() =>
        {
            if (_initialized) UpdateAutomatedStats();
        });
    }

    private static float HeightOf(Template template) => template.Peek<LayoutElement>()!.PreferredHeight;

    private List<GeneratorData> ListOf(FilterType filter) => filter == FilterType.ALL_SEASONS ? _generatorDatasAll : _generatorDatasThis;

    private void SpawnPanels()
    {
        _generatorDatasThis.Add(new GeneratorData { IsHeader = true, CellSize = HeightOf(_headerTemplate) + _thisSeasonHeaderBuffer });
        _generatorDatasAll.Add(new GeneratorData { IsPartition = true, Subtitle = "", CellSize = _allSeasonHeaderBuffer });
        foreach (IUpgradeableCurrency card in _entityStats.AllGeneratorCards)
        {
            string? businessId = UpgradeFacts.MainModifier(card).modifiableId;
            var entry = new GeneratorData(_entityStats.StageGenerators.Find(generator => generator.generatorData.id == businessId), card, PanelHeight);
            _generatorDatasAll.Add(entry);
            if (entry.Generator is not null) _generatorDatasThis.Add(entry);
        }
    }

    private void UpdateAutomatedStats()
    {
        List<IGenerator> automated = _entityStats.StageGenerators.FindAll(generator => generator.generatorStateType == GeneratorStateType.AutoCollect);
        _automatedBusinessesStat.Text = $"{automated.Count}/{_entityStats.StageGenerators.Count}";
        _automatedIncomeStat.Text =
            $"{Translator.AbbreviateNumberShort(automated.Sum(generator => generator.payoutCurrencyPerSecond))}<size=60%>/{Translator.Phrase("generic_second_short")}";
    }

    /// <summary>One entry of the list: a business's card, unless it is the header or a partition.</summary>
    /// <param name="Generator">Null for a business that isn't part of the stage.</param>
    /// <param name="CellSize">Its height.</param>
    public readonly record struct GeneratorData(IGenerator? Generator, IUpgradeableCurrency? Card, float CellSize)
    {
        public bool IsHeader { get; init; }

        public bool IsPartition { get; init; }

        public string Subtitle { get; init; } = "";
    }
}
