/*
 * Derives the whole login from two texts in facebook.json: "user", which leads to the profile, and
 * "permissions", which together with a profile makes the access token. Both login methods end in
 * LogIn, which writes the two; LogOut clears only the first. GetAsync answers graph queries for
 * that profile from the invented people, once Conduct.Answer has let it through.
 */
using System.Text.Json.Nodes;

namespace Platform.Social;

/// <summary>Logs in as one of the invented profiles, who all know the same friends, and stays logged in between runs.</summary>
/// <param name="surroundings">Where it asks, and where it remembers.</param>
/// <param name="encode">Gives the drawing of that name as a PNG file.</param>
public sealed class LocalFacebook(Surroundings surroundings, Func<string, byte[]?> encode) : IFacebook
{
    private readonly InventedPeople _people = new(surroundings);
    private readonly KeptState _state = new(surroundings, "facebook.json");

    public Conduct Conduct { get; } = new(surroundings);

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => Profile != null;

    /// <summary>
    /// A limited login without tracking stores null permissions, so it leaves a profile but no
    /// token.
    /// </summary>
    public AccessToken? AccessToken => Profile is { } profile && _state["permissions"] is { } granted ? new(profile.UserId, granted.Split(',')) : null;

    public Profile? Profile => _state["user"] is { } id ? _people.FindProfile(id) : null;

    public bool AdvertiserTrackingEnabled { get; set; }

    public Task InitializeAsync()
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public void ActivateApp()
    {
    }

    public Task<LoginResult> LogInAsync(IReadOnlyList<string> permissions) => LogIn(string.Join(',', permissions));

    public Task<LoginResult> LogInLimitedAsync(bool tracking, IReadOnlyList<string> permissions, string hashedNonce) =>
        LogIn(tracking ? string.Join(',', permissions) : null);

    /// <summary>
    /// The permissions stay stored, but give no token without a user, and the next login overwrites
    /// them.
    /// </summary>
    public void LogOut() => _state["user"] = null;

    public async Task<GraphResult> GetAsync(string query)
    {
        // Read before the wait, so that a logout meanwhile doesn't change whose answer this is.
        Profile? me = Profile;
        try
        {
            await Conduct.Answer().ConfigureAwait(false);
        }
        catch (Exception failure)
        {
            return Failure(failure.Message);
        }
        if (me is null) return Failure("OAuthException");
        // What follows the question mark is ignored: "/me?fields=id" is answered like "/me", with
        // all four fields.
        return query.Split('?')[0] switch
        {
            "/me" => new(new JsonObject { ["id"] = me.UserId, ["name"] = me.Name, ["first_name"] = me.FirstName, ["email"] = me.Email }.ToJsonString()),
            "/me/picture" => new("", Picture: encode(Path.GetFileNameWithoutExtension(me.PictureUrl ?? ""))),
            "/me/friends" => new(new JsonObject { ["data"] = new JsonArray([.. _people.Friends.Select(Describe)]) }.ToJsonString()),
            _ => Failure("Unknown path"),
        };
    }

    private static GraphResult Failure(string error) => new(new JsonObject { ["error"] = error }.ToJsonString(), error);

    private static JsonNode Describe(Profile friend)
    {
        var entry = new JsonObject { ["id"] = friend.UserId, ["name"] = friend.Name };
        if (friend.PictureUrl is { } url) entry["picture"] = new JsonObject { ["data"] = new JsonObject { ["url"] = url } };
        return entry;
    }

    /// <summary>
    /// Null permissions mean a login without an access token. They are written before the user, so
    /// that a new user is not stored beside the previous one's permissions.
    /// </summary>
    private async Task<LoginResult> LogIn(string? permissions)
    {
        // Whoever is logged in is only asked for permissions, and grants them.
        if ((Profile ?? await _people.Choose("signin_sheet_facebook")) is not { } chosen) return new LoginResult(Cancelled: true);
        (_state["permissions"], _state["user"]) = (permissions, chosen.UserId);
        return default;
    }
}
