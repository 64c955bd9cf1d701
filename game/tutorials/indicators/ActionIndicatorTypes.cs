/*
 * Labels a suggested tap with its kind; SmartActionIndicator returns one beside the button it
 * picks, and with a null button the kind is only a filler, such as Override while a dialog is
 * open.
 */
namespace Veltrane;

/// <summary>The kinds of things that can be pointed at.</summary>
public enum ActionIndicatorTypes
{
    BusinessBuy = 0,
    BusinessCollect = 1,
    BusinessAutomate = 2,
    BusinessBuyCustomers = 3,
    GoalCollect = 4,
    CompleteDay = 5,
    CurrencyDisplay = 6,
    UpgradeCharacter = 7,
    UpgradeBusiness = 8,
    CollectTimedCooler = 9,
    BuyCooler = 10,
    BuyUpgradeCurrency = 11,
    BuyHardCurrency = 12,
    BuyTimeSkip = 13,
    TapFooterButton = 14,
    ConfirmCurrentModal = 15,
    UpgradeMode = 16,
    BusinessAutomateUpgrade = 17,
    SmartPlayPrompts = 18,
    Cancel = 19,
    Override = 20,
    PromoOffer = 21,
    ActionArrowUp = 22,
    ActionArrowDown = 23,
}
