namespace Platform.HostedServices;

/// <summary>The hosted services can't be reached.</summary>
public class HostedServicesException(string message) : Exception(message);
