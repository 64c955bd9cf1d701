using System.Numerics;
using Core;
using Veltrane;

namespace UI.Modals;

/// <summary>Turns time skips above the maximum into another currency.</summary>
public class CurrencyConversionModal
{
    /// <summary>There is nothing to close yet, so the conversion is paid at once.</summary>
    public void ConfigureModal(ICurrency currency, double sourceAmountToConvert, string source) =>
        PexilLoader.Instance.DependencyContainer!.Resolve<ICurrencyManager>().AddCurrencyAmount(
            PexilRemoteConfig.Instance.TimeSkipExcessCurrencyConversionCurrencyId,
            sourceAmountToConvert * ValueOf(currency.currencyData.id), source, Vector2.Zero,
            SprayVisuals.ManuallyCalled, ParticleCount.Default);

    private static int ValueOf(string timeSkipId) => timeSkipId switch
    {
        "shrd_currency_timeskip_1_hour" => PexilRemoteConfig.Instance.TimeSkip1HourCurrencyConversionValue,
        "shrd_currency_timeskip_4_hour" => PexilRemoteConfig.Instance.TimeSkip4HourCurrencyConversionValue,
        _ => PexilRemoteConfig.Instance.TimeSkip24HourCurrencyConversionValue,
    };
}
