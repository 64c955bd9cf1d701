using Veltrane;

namespace UI;

/// <summary>The garden in which every prize that was ever won has a plot, in the order in which they were first seen here.</summary>
public class CollectionsMap : Component
{
    private const float RowHeight = 400;

    [Authored(Optional = true)]
    public bool isFlipped;

    [Authored]
    private Node _topImage = null!;

    [Authored]
    private LayoutRect _middle = null!;

    [Authored]
    private Template _collectionRowTemplateLeft = null!, _collectionRowTemplateRight = null!;

    [Authored]
    private List<CollectionTierData> _collectionTierData = [];

    private readonly List<RewardPlot> _allRewardPlots = [], _rewardPlotToAnimate = [];
    private readonly List<CollectionItemData> _collectionItems = [];
    private ICurrencyManager _currencyManager = null!;

    /// <summary>Raised each time such a map is there.</summary>
    public static event Action? OnMapInitialized
    {
        add => ProcessState.Of<Listeners>().Initialized += value;
        remove => ProcessState.Of<Listeners>().Initialized -= value;
    }

    public static CollectionsSaveData Saved => PlayerSaveState.Instance.Root.SharedSave.CollectionsSaveData;

    /// <summary>Of the tier that holds the next free plot, from 0. When nothing is left to win, the last one that was filled.</summary>
    public int TierIndex { get; private set; }

    public int Tier => TierIndex + 1;

    public IReadOnlyList<CollectionItemData> CollectionItems => _collectionItems;

    /// <summary>The plots whose prizes the player has yet to see arrive.</summary>
    public IReadOnlyList<RewardPlot> RewardPlotsToAnimate => _rewardPlotToAnimate;

    public int RewardCurrenciesOwnedCount => _collectionItems.Count;

    public int AllRewardCurrenciesCount { get; private set; }

    public bool HasAllRewards => RewardCurrenciesOwnedCount >= AllRewardCurrenciesCount;

    public bool HasRewardsToAnimate => _rewardPlotToAnimate.Count > 0;

    /// <summary>Enters new prizes in the save, and builds the rows up to the end of the current tier.</summary>
    public void Initialize(AnchorHandler anchorHandler, DependencyContainer dependencyContainer)
    {
        _currencyManager = dependencyContainer.Resolve<ICurrencyManager>();
        GetRewardCurrencies();
        SpawnCollectionRows(dependencyContainer);
        PopulateRewardPlots(anchorHandler);
        ProcessState.Of<Listeners>().Initialized?.Invoke();
    }

    /// <summary>The table's last tier repeats, so that no prize is ever without a plot.</summary>
    public CollectionTierData TierAt(int index) => _collectionTierData[Math.Min(index, _collectionTierData.Count - 1)];

    /// <summary>Whether its plots are enough for all prizes that there are, so that no other tier ever opens.</summary>
    public bool IsLastTier(int index) => Enumerable.Range(0, index + 1).Sum(tier => TierAt(tier).Capacity) >= AllRewardCurrenciesCount;

    /// <summary>The tier of the next free plot when so many prizes stand, and how many of them stand in it.</summary>
    public (int Index, int Within) GetTierIndex(int amount)
    {
        int index = 0;
        while (amount >= TierAt(index).Capacity) amount -= TierAt(index++).Capacity;
        return (index, amount);
    }

    public (int Progress, int Capacity) GetCurrentTierProgress() => (GetTierIndex(RewardCurrenciesOwnedCount).Within, TierAt(TierIndex).Capacity);

    /// <summary>Where the filled plots end: the anchor of the first empty one.</summary>
    public Anchor GetLastFilledRewardPlotAnchor() => _allRewardPlots[Math.Min(RewardCurrenciesOwnedCount, _allRewardPlots.Count - 1)].Anchor;

    /// <summary>The items as they are saved.</summary>
    public Dictionary<string, CollectionItemData> GetCollectionData(bool setAnimationShown)
    {
        if (setAnimationShown) _collectionItems.ForEach(item => item.AnimationShown = true);
        return _collectionItems.ToDictionary(item => item.CurrencyID!);
    }

    /// <summary>Leaves in the save what the game no longer has.</summary>
    public void SaveItems(bool setAnimationShown)
    {
        foreach ((string id, CollectionItemData item) in GetCollectionData(setAnimationShown)) Saved.CollectionData[id] = item;
    }

    private void GetRewardCurrencies()
    {
        ICurrency[] rewards = _currencyManager.GetAllRewards(true);
        AllRewardCurrenciesCount = rewards.Length;
        // A prize that has been withdrawn from the game would take the place of one that hasn't.
        _collectionItems.AddRange(Saved.CollectionData.Values.Where(item => rewards.Any(reward => reward.currencyData.id == item.CurrencyID)));

        int order = Saved.CollectionData.Count;
        foreach (ICurrency reward in rewards)
        {
            string id = reward.currencyData.id;
            if (reward.obtained && !Saved.CollectionData.ContainsKey(id)) _collectionItems.Add(new CollectionItemData { Order = ++order, CurrencyID = id });
        }
        SaveItems(setAnimationShown: false);
    }

    private void SpawnCollectionRows(DependencyContainer container)
    {
        TierIndex = GetTierIndex(HasAllRewards ? Math.Max(0, RewardCurrenciesOwnedCount - 1) : RewardCurrenciesOwnedCount).Index;
        int rows = Enumerable.Range(0, Tier).Sum(index => TierAt(index).Rows);
        for (int i = 0; i < rows; i++)
        {
            CollectionRow row = (i % 2 == 0 ? _collectionRowTemplateRight : _collectionRowTemplateLeft).Create<CollectionRow>(_middle);
            row.Node.SetAsFirstSibling();
            _allRewardPlots.AddRange(row.Initialize(container));
        }
        _middle.SizeDelta = _middle.SizeDelta with { Y = rows * RowHeight };
        if (rows % 2 == 1) Flip();
    }

    /// <summary>The path on the hilltop has to meet the stairs of the highest row.</summary>
    private void Flip()
    {
        _topImage.LocalScale = _topImage.LocalScale with { X = isFlipped ? 1 : -1 };
        isFlipped = !isFlipped;
    }

    private void PopulateRewardPlots(AnchorHandler anchorHandler)
    {
        foreach ((int index, RewardPlot plot) in _allRewardPlots.Index())
        {
            plot.SetNumber(index + 1);
            plot.Anchor.Name = "plot" + (index + 1);
        }
        foreach ((CollectionItemData item, RewardPlot plot) in _collectionItems.Zip(_allRewardPlots))
        {
            plot.SetPlotRewardData(item, _currencyManager.GetCurrency(item.CurrencyID!)?.GetVisuals()?.IconMedium);
            anchorHandler.AddAnchor(plot.Anchor);
            if (!item.AnimationShown) _rewardPlotToAnimate.Add(plot);
        }
    }

    private sealed class Listeners
    {
        public Action? Initialized;
    }
}
