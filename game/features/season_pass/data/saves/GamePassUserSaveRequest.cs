/*
 * Carries one player's record to the save, with a number beside it.
 */
namespace Features.GamePass;

public class GamePassUserSaveRequest
{
    public int gamepass_seq { get; set; }

    public required IGamePassUserData GamePassUserData { get; set; }
}
