namespace Veltrane;

/// <summary>A stretch of time with constant income.</summary>
public interface IPayoutProjection
{
    /// <summary>The end of the stretch in milliseconds since 1970; the largest number = open.</summary>
    long getTimeExpired { get; }
    bool HasPayoutRate(string currencyId);

    /// <summary>Income a millisecond in that currency, 0 when there is none.</summary>
    double GetPayoutRate(string currencyId);

    /// <summary>Income a millisecond in the first currency.</summary>
    double GetPayoutRate();
}
