namespace Platform.Attribution;

/// <summary>What the deep-link service says when nothing is really wrong.</summary>
public static class DeepLinkMessages
{
    public const string AlreadyInitialized = "The deep-link service has already been initialized";
    public const string PoorConnectivity = "The deep-link service met poor network connectivity";
}
