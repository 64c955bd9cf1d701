namespace Veltrane;

/// <summary>One card of a shelf whose cards change with time.</summary>
public interface ITimedCurrency
{
    string CurrencyId { get; }

    ICurrency Currency { get; }

    /// <summary>How many were bought since the shelf was last filled.</summary>
    int Purchased { get; }

    void SetCurrency(string currencyId);

    void ResetPurchases();

    bool CanAfford();

    /// <summary>Buys one, if the player can afford it.</summary>
    void Buy();

    int GetPurchaseCost();

    ICurrency GetPurchaseCostCurrency();

    void SetSeen();

    bool HasSeen { get; }
}
