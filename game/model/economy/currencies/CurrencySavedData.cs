/*
 * Holds the saved state of one currency. The properties wrap public fields, and two ways lead to
 * obtained: SetAmount and the Obtained setter. Both set isNew from whether the amount is above 0
 * at that moment, which writing the field directly does not do.
 */
using Core.Analytics;

namespace Veltrane;

public class CurrencySavedData : IUnlockableSavedData
{
    public double amount;
    public bool available;
    public bool obtained;
    public bool isNew;
    public bool unlocked;

    public bool Available
    {
        get => available;
        set => available = value;
    }

    public bool Obtained
    {
        get => obtained;
        set
        {
            // Only the step from false to true decides isNew, and from the amount already stored,
            // so store the amount first. Setting true again leaves isNew alone.
            if (value && !obtained)
                isNew = amount > 0;
            obtained = value;
        }
    }

    public bool IsNew
    {
        get => isNew;
        set => isNew = value;
    }

    public double Amount
    {
        get => amount;
        set => amount = value;
    }

    public bool Unlocked
    {
        get => unlocked;
        set => unlocked = value;
    }

    /// <summary>Stores the amount. The first amount ever stored, even 0, marks the currency as obtained.</summary>
    public void SetAmount(double value)
    {
        if (!obtained)
        {
            FirebaseAnalyticsPlatform.UpdateCrashlyticsCurrencies();
            // A first amount of 0 gives an obtained currency that isn't new.
            isNew = value > 0;
        }
        amount = value;
        obtained = true;
    }
}
