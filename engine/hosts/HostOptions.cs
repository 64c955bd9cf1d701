namespace Lantern;

/// <summary>What a host needs to know of the program that it runs.</summary>
public record HostOptions
{
    /// <summary>Where everything that the program keeps is stored. Made if it isn't there.</summary>
    public required string DataFolder { get; init; }

    public string Identifier { get; init; } = "brindlewick";
    public string Version { get; init; } = "1.0.0";

    /// <summary>Whether the developers' tools are on.</summary>
    public bool IsDevelopment { get; init; }

    public DeviceProfile Device { get; init; } = new();

    public TimeProvider Time { get; init; } = TimeProvider.System;
}
