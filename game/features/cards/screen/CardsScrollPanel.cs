using ScrollExtension.Core;
using Veltrane;

namespace UI;

/// <summary>An entry of the grid of cards as it is seen: a row of cards, a header or a partition.</summary>
public class CardsScrollPanel : ScrollCell
{
    [Authored]
    private CardRowCell _cardsCell = null!;

    [Authored]
    private CardsHeaderPanel _header = null!;

    [Authored]
    private CardSectionPartition _partition = null!;

    private CharacterPanelData _data;

    public CardRowCell CardsCell => _cardsCell;

    public void SetData(CharacterPanelData data) => _data = data;

    public void InitializeAsHeader() => ShowOnly(_header, _partition, _cardsCell);

    public void InitializeAsPartition() => ShowOnly(_partition, _header, _cardsCell);

    public void InitializePanel(IReadOnlyList<ICurrency?> cardsInRow, List<CardScrollViewTypes> cardTypes, CardObjectPool pool)
    {
        ShowOnly(_cardsCell, _header, _partition);
        _cardsCell.ApplyData(cardsInRow, cardTypes, pool);
    }

    public override void OnChangedVisibility(bool visible)
    {
        Object.SetActive(visible);
        if (visible) Rect.SetSize(Axis.Vertical, _data.CellSize);
        _cardsCell.OnChangedVisibility(visible);
    }
}

/// <summary>Marks what a <see cref="CardsScrollPanel"/> shows as a header.</summary>
public class CardsHeaderPanel : Component;

/// <summary>Marks what a <see cref="CardsScrollPanel"/> shows as a partition.</summary>
public class CardSectionPartition : Component;
