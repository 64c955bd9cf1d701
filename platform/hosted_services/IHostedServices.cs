namespace Platform.HostedServices;

/// <summary>The library through which the device reaches sign-in, messaging and the other hosted services.</summary>
public interface IHostedServices
{
    /// <summary>Whether the device has what the services need.</summary>
    Task<DependencyStatus> CheckDependenciesAsync();

    /// <summary>Repairs what it can.</summary>
    Task FixDependenciesAsync();

    /// <param name="environment">Which installation of the services to use.</param>
    Task InitializeAsync(string environment);
}

public enum DependencyStatus
{
    Available,
    UnavailableDisabled,
    UnavailableInvalid,
    UnavailableMissing,
    UnavailablePermission,
    UnavailableUpdateRequired,
    UnavailableUpdating,
    UnavailableOther,
}
