using System.Text.Json.Serialization;

namespace Features.GamePass;

public static class DatabaseIdObject
{
    /// <summary>The server's id of a record. The game never makes one: it hands back those that it was given.</summary>
    public class IdObject
    {
        [JsonPropertyName("$oid")]
        public string? oid { get; set; }
    }
}
