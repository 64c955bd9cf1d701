/*
 * Bundles what the shelf's constructor copies into its fields; leaving out a required property in
 * the initializer is a compile error.
 */
using Core;

namespace Veltrane;

/// <summary>What a <see cref="TimedCurrencySet"/> is made of.</summary>
public class TimedCurrencySetParams
{
    public required ITimedCurrencySetData timedCurrencySetData { get; set; }

    /// <summary>
    /// The shelf writes its cards and start time into this very object.
    /// </summary>
    public required TimedCurrencySetSavedData timedCurrencySetSavedData { get; set; }

    public required IActionManager actionManager { get; set; }

    public required ITimerService timerService { get; set; }

    public required ICurrencyManager currencyManager { get; set; }

    public required ActionLayer actionLayer { get; set; }
}
