namespace Server;

/// <summary>Sends the player's progress to the game server, not too often.</summary>
public class UserSaver
{
    /// <summary>Completes when the save is uploaded, or skipped: as always while there is no session, and there is none yet.</summary>
    public virtual Task RequestSave(bool immediately, bool critical) => Task.CompletedTask;
}
