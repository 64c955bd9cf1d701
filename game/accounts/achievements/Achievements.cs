namespace DefaultNamespace;

/// <summary>Tells the device's game service how far the player has come. This device has none.</summary>
[Unfinished("nothing is reported to a game service")]
public class Achievements
{
    public static Achievements Instance => ProcessState.Of<Achievements>();

    /// <param name="stageID">The stage's index, from 0.</param>
    public void StageReached(int stageID)
    {
    }
}
