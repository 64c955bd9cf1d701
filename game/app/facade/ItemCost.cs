namespace Core;

/// <summary>A price, and the currency in which it is paid.</summary>
public readonly record struct ItemCost(string? CostId, double Cost);
