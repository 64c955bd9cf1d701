using Veltrane;

namespace UI;

/// <summary>One entry of the grid of cards: a row of them, unless it is a header or a partition.</summary>
/// <param name="CellSize">Its height.</param>
public readonly record struct CharacterPanelData(
    IReadOnlyList<ICurrency?> Cards, float CellSize, bool IsHeader = false, bool IsPartition = false, string Subtitle = "");
