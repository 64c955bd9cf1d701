/*
 * Writes the player's currencies as one compact text into the crash report attribute
 * CurrencyState; failures are logged and don't reach the caller.
 */
using Veltrane;

namespace Core.Analytics;

/// <summary>What the game tells the hosted analytics service beside its events.</summary>
[Unfinished("its parameters and user properties")]
public static class FirebaseAnalyticsPlatform
{
    /// <summary>Lists what the player holds for the crash reports.</summary>
    public static void UpdateCrashlyticsCurrencies()
    {
        try
        {
            if (PexilLoader.Instance.DependencyContainer?.TryResolveNullable<ICurrencyManager>() is not { } currencies)
            {
                Debug.LogError("No currencies ready yet!");
                return;
            }
            Debug.SetAttribute("CurrencyState", string.Concat(currencies.GetAllCurrencies().Select(Describe)));
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
    }

    /// <summary>
    /// An available, obtained "baker_card_character" of which the player holds 7 becomes
    /// "bakerC=AO7,". The trailing comma separates the entries, since the caller joins them with
    /// nothing between.
    /// </summary>
    private static string Describe(ICurrency currency)
    {
        string id = currency.currencyData.id.Replace("_card_character", "C").Replace("_card_generator", "G").Replace("_currency", "X");
        return $"{id}={(currency.available ? 'A' : 'X')}{(currency.obtained ? 'O' : 'X')}{currency.Get():N0},";
    }
}
