namespace Server;

/// <summary>Turns links that the player followed into their rewards. No link can be followed yet, so none ever waits.</summary>
[Unfinished("no link is followed")]
public static class DeepLinkManager
{
    /// <summary>Whether a link opened the game and has not been looked at.</summary>
    public static bool IsDeepLinkQueuedForProcessing => false;
}
