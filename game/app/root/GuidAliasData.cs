/*
 * Looks ids up in a dictionary built from the alias list on the first query and kept from then on;
 * an unknown id gets the default alias.
 */
using System.Text.Json.Serialization;
using Veltrane;

namespace Core;

/// <summary>Readable names for ids.</summary>
public class GuidAliasData : IDataAsset
{
    private string _defaultAlias = "N/A";
    private GuidAlias[] _aliases = [];

    [JsonIgnore]
    private Dictionary<string, string>? _aliasesLookups;

    public string GetAlias(string guid) => (_aliasesLookups ??= Initialize()).GetValueOrDefault(guid, _defaultAlias);

    private Dictionary<string, string> Initialize()
    {
        var aliases = new Dictionary<string, string>();
        foreach (GuidAlias entry in _aliases)
        {
            // Entries without an id are skipped, and of two with the same id the later wins.
            if (entry.Guid is not null) aliases[entry.Guid] = entry.Alias;
        }
        return aliases;
    }
}

public class GuidAlias
{
    public string? Guid;
    public string Alias = "";
}
