using Server;

namespace Features.GamePass;

/// <summary>The answer to a deletion on the server, which the game never asks for.</summary>
public class GamePassUserSaveDeleteRequest : ServerResponseDataObject, IJsonConvertableWithInterface
{
    public string? gamePassUserSaveDeleteResult { get; set; }
}
