using Server;

namespace Features.GamePass;

public class GamePassUserSaveResponse : ServerResponseDataObject
{
    /// <summary>What the server did. The game only acts on "create", the answer to the first save of a pass.</summary>
    public string? ProcessPerformed { get; set; }

    /// <summary>An answer without it counts as none.</summary>
    public string? ProcessResult { get; set; }

    /// <summary>The record that the server created, with its ids.</summary>
    [JsonConvertCastTo(typeof(GamePassUserData))]
    public GamePassUserData? GamePassUserData { get; set; }
}
