namespace Tests.Tools.Playthrough;

/// <summary>The warnings that a healthy game gives again and again, each with its reason.</summary>
internal static class IntendedWarnings
{
    private static readonly string[] Texts =
    [
        // The first steps of a start are logged and reported before the configuration can be there; they get the last start's values.
        "Remote Config initialization hasn't completed",
        // A loading stage reports its end also where no loading is being timed: after the game is playable, and at a new day.
        "but we're not currently doing any loading",
        // The next day's record is only made in the morning, so at each evening the two differ.
        "The stage has been advanced to",
        // Events have no tutorials, and on the way home the town's are loaded after its stage.
        "PlotPointDataResolver does not (yet) have data",
        // A story that comes due under a dialog says that it waits.
        "we are waiting for a clear main screen",
        // Callers don't know whether it is the first time: the mediator keeps count, and says what it drops.
        "called multiple times! Ignoring.",
        // Each stage load asks, and the answer names the reason.
        "Cannot show email collection modal",
        // A player without Play Games is tried at each start, and misses its achievements.
        "Failed to sign in with Google Play Games: Canceled",
        "Not logged into GPGs, can't unlock achievement",
        // The trader looks from the first day on, also when the player has no cards to spare.
        "No valid trades found",
    ];

    public static bool Include(string warning) => Array.Exists(Texts, warning.Contains);
}
