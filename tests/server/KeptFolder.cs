using System.Text.Json.Nodes;
using Core;
using Server;
using Veltrane;

namespace Tests.Server;

/// <summary>A data folder as a player leaves it, to do damage to. The customers of the first shop tell its two saves apart.</summary>
internal sealed class KeptFolder : IDisposable
{
    public const int LastSave = 8, SaveBefore = 7, NewGame = 0;

    private static readonly Lazy<Dictionary<string, byte[]>> Files = new(Play);

    public KeptFolder()
    {
        Directory.CreateDirectory(this["players"]);
        foreach ((string name, byte[] content) in Files.Value) File.WriteAllBytes(this[name], content);
        Save = Directory.GetFiles(this["players"], "*.json").Single();
    }

    public static int Customers
    {
        get => Shop.generatorUnit;
        set => Shop.generatorUnit = value;
    }

    public Device Device { get; } = new();

    /// <summary>The player's file.</summary>
    public string Save { get; }

    public string Previous => Save + ".previous";

    private static GeneratorSavedData Shop => PexilLoader.Instance.CurrentStage!.generators[0].generatorSavedData;

    public string this[string name] => Path.Combine(Device.Folder, name);

    /// <summary>Writes JSON at a path into a file, or takes out what is there. A step * is the first member or element.</summary>
    public static void Set(string file, string path, string? json)
    {
        JsonNode root = JsonNode.Parse(File.ReadAllText(file))!;
        string[] steps = path.Split('/');
        JsonNode owner = steps[..^1].Aggregate(root, (node, step) => node is JsonArray ? node[0]! : node[Key(node, step)]!);
        if (json is null) Assert.True(owner.AsObject().Remove(steps[^1]), path);
        else owner[Key(owner, steps[^1])] = JsonNode.Parse(json);
        File.WriteAllText(file, root.ToJsonString());

        static string Key(JsonNode node, string step) => step == "*" ? node.AsObject().First().Key : step;
    }

    public static void Replace(string file, string text, string with)
    {
        string content = File.ReadAllText(file);
        Assert.Contains(text, content);
        File.WriteAllText(file, content.Replace(text, with));
    }

    /// <summary>Leaves the folder as one to which only the saves were copied.</summary>
    public void KeepOnlyPlayers() => Array.ForEach(Directory.GetFiles(Device.Folder), File.Delete);

    public void Dispose() => Device.Dispose();

    private static Dictionary<string, byte[]> Play()
    {
        using var device = new Device();
        var game = new PlayedGame(device);
        game.StopSaving();
        foreach (int customers in (int[])[SaveBefore, LastSave])
        {
            Customers = customers;
            Assert.True(game.Host.Await(UserService.Instance.SaveUserToServer()));
        }
        Preferences.Save();
        game.Kill();
        return Directory.GetFiles(device.Folder).Concat(Directory.GetFiles(Path.Combine(device.Folder, "players")))
            .ToDictionary(file => Path.GetRelativePath(device.Folder, file), File.ReadAllBytes);
    }
}
