using System.Diagnostics.CodeAnalysis;

namespace Veltrane;

/// <summary>How the bank fills.</summary>
public interface IBankConfigurationData : IStaticData
{
    /// <summary>After so many claims the bank is gone.</summary>
    int maxPurchaseCount { get; }

    /// <summary>The profile that follows so many claims.</summary>
    bool TryGetProfile(int index, [NotNullWhen(true)] out BankProfileData? profile);
}
