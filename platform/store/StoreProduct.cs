namespace Platform.Store;

/// <summary>A product of the platform's store, as the store describes it to this player.</summary>
public sealed record StoreProduct(string Id, decimal LocalizedPrice, string CurrencyCode)
{
    /// <summary>Null until a purchase has begun.</summary>
    public string? TransactionId { get; init; }

    /// <summary>Not every purchase has one.</summary>
    public string? OrderId { get; init; }
}
