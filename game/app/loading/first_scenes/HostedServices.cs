using Platform.HostedServices;

namespace Core;

/// <summary>The game's access to the library of the hosted services.</summary>
public sealed class HostedServices
{
    private IHostedServices _service = new LocalHostedServices(Clock.Provider);

    public static IHostedServices Service
    {
        get => ProcessState.Of<HostedServices>()._service;
        internal set => ProcessState.Of<HostedServices>()._service = value;
    }
}
