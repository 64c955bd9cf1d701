using System.Text.Json.Nodes;

namespace Platform.Social;

/// <summary>A few texts that a stand-in remembers between runs, in a file of its own.</summary>
internal sealed class KeptState
{
    private readonly string _file;
    private readonly JsonObject _values;

    public KeptState(Surroundings surroundings, string name)
    {
        _file = Path.Combine(surroundings.DataFolder, name);
        _values = ServerJson.ReadKept(_file, surroundings.Report) ?? [];
    }

    public string? this[string key]
    {
        get => ServerJson.ValueOf<string>(_values[key]);
        set
        {
            if (this[key] == value) return;
            _values[key] = value;
            ServerJson.WriteFile(_file, _values);
        }
    }
}
