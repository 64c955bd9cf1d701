using System.Numerics;
using Features.Cards;

namespace UI.Modals;

/// <summary>Lays any number of cards out in centred rows, as large as they fit into its rectangle.</summary>
public class CardSpread : Component
{
    /// <summary>The room of one card, with the gap around it.</summary>
    [Authored]
    private Vector2 _cell;

    [Authored(Optional = true)]
    private float _largestScale = 1;

    /// <summary>By how much each card appears more slowly than the one before it.</summary>
    [Authored(Optional = true)]
    private float _ripple;

    public void Arrange(IReadOnlyList<CoolerModalCard> cards)
    {
        int count = cards.Count;
        if (count == 0) return;
        // Of equally large layouts the one with the fewest rows, and of those the most even one.
        int rows = Enumerable.Range(1, count).MaxBy(rows => ScaleFor(Groups(count, rows), rows));
        int columns = Groups(count, rows);
        Node.LocalScale = new Vector3(ScaleFor(columns, rows));
        for (int i = 0; i < count; i++)
        {
            (int row, int column) = Math.DivRem(i, columns);
            int inRow = Math.Min(columns, count - row * columns);
            cards[i].Rect.SetPivotAndAnchors(new Vector2(0.5f));
            cards[i].Rect.AnchoredPosition = new Vector2(column - (inRow - 1) / 2f, (rows - 1) / 2f - row) * _cell;
            cards[i].animator.Speed = 1 / (1 + i * _ripple);
        }
    }

    private static int Groups(int count, int size) => (count + size - 1) / size;

    private float ScaleFor(int columns, int rows) => Math.Min(_largestScale, Math.Min(Rect.Width / (columns * _cell.X), Rect.Height / (rows * _cell.Y)));
}
