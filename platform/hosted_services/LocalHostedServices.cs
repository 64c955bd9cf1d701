namespace Platform.HostedServices;

/// <summary>Everything that the services need is inside the program.</summary>
public sealed class LocalHostedServices(Surroundings surroundings) : IHostedServices
{
    public Conduct Conduct { get; } = new(surroundings) { Delay = TimeSpan.Zero };

    /// <summary>What the device claims to have, until it is repaired.</summary>
    public DependencyStatus Status { get; set; }

    public async Task<DependencyStatus> CheckDependenciesAsync()
    {
        await Conduct.Answer().ConfigureAwait(false);
        return Status;
    }

    public async Task FixDependenciesAsync()
    {
        await Conduct.Answer().ConfigureAwait(false);
        Status = DependencyStatus.Available;
    }

    public Task InitializeAsync(string environment) => Conduct.Answer();
}
