/*
 * Carries the pass state to and from the server and the device's backup; a null state means no
 * progress.
 */
using System.Text.Json.Serialization;
using Server;

namespace Features.GamePass;

public class GamePassUserData : ServerResponseDataObject, IGamePassUserData, IJsonConvertableWithInterface
{
    [JsonPropertyOrder(1)]
    [JsonConvertCastTo(typeof(GamePassState))]
    public IGamePassState? GamePassState { get; set; }
}
