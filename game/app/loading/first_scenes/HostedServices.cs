using Platform.HostedServices;
using Services;

namespace Core;

/// <summary>The game's access to the library of the hosted services.</summary>
public sealed class HostedServices
{
    private IHostedServices _service = new LocalHostedServices(StandIns.Surroundings);

    public static IHostedServices Service
    {
        get => ProcessState.Of<HostedServices>()._service;
        internal set => ProcessState.Of<HostedServices>()._service = value;
    }
}
