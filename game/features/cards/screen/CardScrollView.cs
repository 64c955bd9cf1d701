using System.Numerics;
using Features.Cards;
using ScrollExtension.Core;

namespace UI;

/// <summary>The grid of cards. Only the rows in view exist, and their cards come from a pool.</summary>
public class CardScrollView : BrowsingListController
{
    /// <summary>A <see cref="CardsScrollPanel"/>.</summary>
    [Authored]
    private Template _scrollPanel = null!;

    /// <summary>A card looks as the first of these says whose tag it has.</summary>
    [Authored]
    private List<CardScrollViewTypes> _cardTypes = [];

    private readonly CardObjectPool _pool = new();
    private List<CharacterPanelData> _data = [];
    private bool _initialized;

    public void Initialize(List<CharacterPanelData> panels, Action? onInitialized)
    {
        _initialized = true;
        Refresh(panels);
        onInitialized?.Invoke();
    }

    /// <summary>Fills the grid anew and shows its top. Does nothing before <see cref="Initialize"/>.</summary>
    public void Refresh(List<CharacterPanelData> panels)
    {
        if (!_initialized) return;
        _data = panels;
        _scrollRectExtension.ReloadData(0);
    }

    public void ScrollToTop() => _scrollRectExtension.ScrollRect.VerticalPosition = 1;

    /// <summary>Brings the card's row to the middle. Nobody is called when the grid has no such card.</summary>
    public void GoToCardById(string cardId, Action? onComplete) => GoTo(RowOf(cardId), onComplete);

    /// <summary>Null while the card's row is out of view.</summary>
    public UpgradeableCurrencyCard? GetCardById(string cardId) =>
        (CellAt(RowOf(cardId)) as CardsScrollPanel)?.CardsCell.GetActiveCards().Find(card => card.Anchor?.Name == cardId);

    public override int GetDataCount() => _data.Count;

    public override Vector2 GetCellViewSize(int dataIndex) => new(Rect.Width, _data[dataIndex].CellSize);

    public override Template GetCellTemplateFor(int dataIndex) => _scrollPanel;

    public override void SetData(IScrollCellView cell)
    {
        var panel = (CardsScrollPanel)cell;
        CharacterPanelData entry = _data[cell.DataIndex];
        panel.SetData(entry);
        if (entry.IsHeader) panel.InitializeAsHeader();
        else if (entry.IsPartition) panel.InitializeAsPartition();
        else panel.InitializePanel(entry.Cards, _cardTypes, _pool);
    }

    private int RowOf(string cardId) => _data.FindIndex(row => row.Cards.Any(card => card?.currencyData.id == cardId));
}

/// <summary>Which view the cards with a tag or rarity get.</summary>
public class CardScrollViewTypes
{
    [Authored]
    public string tag = "";

    [Authored]
    public Template cardTemplate = null!;
}
