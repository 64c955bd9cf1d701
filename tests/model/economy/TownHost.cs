namespace Tests.Model.Economy;

internal static class TownHost
{
    /// <summary>A town that lives by the host's frames.</summary>
    public static Town NewTown(this HeadlessHost host, string? save = null) => new(save);
}
