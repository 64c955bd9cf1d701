namespace UI;

/// <summary>The role of a shown currency: which amount of the model a display may not exceed.</summary>
public enum CurrencyDisplayType
{
    GameCurrency = 0,
    SoftCurrency = 1,
    HardCurrency = 2,
    AdTicketsCurrency = 3,
    TimeSkip1HourCurrency = 4,
    TimeSkip4HourCurrency = 5,
    TimeSkip24HourCurrency = 6,
}
