/*
 * Closes the generic data asset over the update label, adding no members.
 */
namespace Veltrane;

public class AutomaticContentUpdateIndicatorBalanceDataAsset
    : StaticDataAsset<AutomaticContentUpdateIndicatorBalance, AutomaticContentUpdateIndicatorBalance>;
