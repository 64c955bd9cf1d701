namespace Core;

/// <summary>The tunables of the game, with their built-in values until a remote configuration is read.</summary>
public static class PexilRemoteConfig
{
    public static int TimeSkip1HourCurrencyMaximum => 9;

    public static int TimeSkip4HourCurrencyMaximum => 9;

    public static int TimeSkip24HourCurrencyMaximum => 9;

    public static string TimeSkipExcessCurrencyConversionCurrencyId => "mg01_currency_soft";

    public static int TimeSkip1HourCurrencyConversionValue => 100;

    public static int TimeSkip4HourCurrencyConversionValue => 200;

    public static int TimeSkip24HourCurrencyConversionValue => 500;

    public static bool MaximumOfflineEarning => false;

    public static double OfflineEarningTimeCapInHours => 24;
}
