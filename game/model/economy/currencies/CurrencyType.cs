/*
 * Sorts currencies into kinds; CurrencyManager.GetAllRewards uses CardCollector to leave
 * event-tagged collector cards out.
 */
namespace Veltrane;

public enum CurrencyType
{
    Currency = 0,
    CardCharacter = 1,
    CardBusiness = 2,
    CardCollector = 3,
    EventCurrency = 4,
}
