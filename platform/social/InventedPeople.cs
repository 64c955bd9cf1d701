using System.Text.Json.Nodes;
using Platform.Sheets;
using Platform.SignIn;

namespace Platform.Social;

/// <summary>The people of content/server/people.json: the profiles that a player can sign in as, and their friends.</summary>
public sealed class InventedPeople(Surroundings surroundings)
{
    private const string AccountPrefix = "invented-";

    private readonly JsonNode? _file = Path.Combine(surroundings.ContentFolder, "people.json") is var file && File.Exists(file) ? ServerJson.ReadFile(file) : null;

    public IReadOnlyList<Profile> Profiles => [.. Entries("profiles").Select(Read)];

    public IReadOnlyList<Profile> Friends => [.. Entries("friends").Select(Read)];

    public Profile? FindProfile(string? id) => Profiles.FirstOrDefault(profile => profile.UserId == id);

    /// <summary>Lets the player pick a profile on the sheet. Null when it is closed.</summary>
    /// <param name="service">The phrase that names the service.</param>
    public async Task<Profile?> Choose(string service)
    {
        IReadOnlyList<Profile> profiles = Profiles;
        SheetAnswer answer = await surroundings.Sheet.Ask(new Sheet("signin_sheet_title", "signin_sheet_text")
        {
            Source = service,
            Choices = [.. profiles.Select(profile => new SheetText(profile.HasCloudSave ? "signin_sheet_with_save" : "signin_sheet_profile", profile.Name))],
        });
        return answer.Choice is { } choice ? profiles[choice] : null;
    }

    /// <summary>Whether the account was there before anybody played here.</summary>
    internal static bool IsInvented(string account) => account.StartsWith(AccountPrefix);

    /// <summary>The account that this profile has had all along, if any. Each provider has its own, so that taking one never leads to another.</summary>
    internal string? AccountOf(SignInCredential credential) =>
        FindProfile(credential.UserId) is { HasCloudSave: true } ? $"{AccountPrefix}{credential.ProviderId}-{credential.UserId}" : null;

    internal IEnumerable<JsonNode> Entries(string list) => _file?[list]?.AsArray().OfType<JsonNode>() ?? [];

    private static Profile Read(JsonNode entry) =>
        new((string)entry["id"]!, (string)entry["firstName"]!, (string)entry["lastName"]!, (string?)entry["picture"])
        {
            HasCloudSave = (bool?)entry["hasCloudSave"] ?? false,
        };
}
