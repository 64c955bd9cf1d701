/*
 * Answers /cloudUserPreview with the day, the currencies and the last play of the account that a
 * link elsewhere opens. Preview makes a ProviderEntry from the call, asks the sign-in service for
 * its account and loads that player through ServerState. An invented account without progress
 * first gets one from Invent, which saves it, so that later previews find it there.
 */
using System.Text.Json.Nodes;
using Platform.SignIn;
using Platform.Social;

namespace Platform.GameServer;

/// <summary>Tells what another account holds, so that the player can choose. An invented one holds content/server/cloud_save.json.</summary>
internal sealed class CloudPreviewFeature(ServerState server) : ServerFeature(server)
{
    private const string Hard = "shrd_currency_hard", Soft = "mg01_currency_soft";

    private static readonly TimeSpan SinceLastPlayed = TimeSpan.FromHours(26);

    private static readonly Dictionary<string, string> Providers = new()
    {
        ["Facebook"] = ProviderIds.Facebook,
        ["GooglePlayGames"] = ProviderIds.GooglePlayGames,
        ["AppleGameCenter"] = ProviderIds.AppleGameCenter,
        ["SignInWithApple"] = ProviderIds.SignInWithApple,
    };

    public override void AddRoutes(Routes routes) => routes.Add("/cloudUserPreview", Preview);

    /// <summary>
    /// Any step that is missing, or no progress at all, gives 0.
    /// </summary>
    private static double Amount(JsonObject? progress, string branch, string currency) => (double?)progress?[branch]?["CurrencyLookup"]?[currency]?["amount"] ?? 0;

    private JsonObject Preview(ServerCall call)
    {
        // The caller's Player isn't needed for the answer, so its own refusal never comes into
        // play and the session is tested here.
        if (call.Session is null) throw new ServerRefusal(ServerRefusal.SessionExpired, "There is no session.");
        if (!Providers.TryGetValue(call.Text("cloudPlatformID"), out string? provider)
            || Server.AccountOpenedBy(new ProviderEntry(provider, call.Text("cloudAccountID"))) is not { } account)
            throw new ServerRefusal(ServerRefusal.BadRequest, "No account has this link.");

        Player other = Server.PlayerOf(account);
        if (other.Progress is null && InventedPeople.IsInvented(account)) Invent(other);
        // Played is in milliseconds and LastSync in seconds: 5999 becomes 5. A player without
        // Played is told as last seen 26 hours ago.
        return new JsonObject
        {
            ["Stage"] = SocialFeature.DayOf(other.Progress),
            ["CurrencyHard"] = Amount(other.Progress, "SharedSave", Hard),
            ["CurrencySoft"] = Amount(other.Progress, "MainSave", Soft),
            ["LastSync"] = (long?)other[Player.Played] / 1000 ?? (Now - SinceLastPlayed).ToUnixTimeSeconds(),
        };
    }

    private void Invent(Player player)
    {
        JsonNode progress = Server.Content("cloud_save.json")!;
        // The same 26 hours as in the preview's fallback, but in milliseconds, as the progress has
        // them.
        progress["MainSave"]!["ContentSavedData"]!["timeModified"] = (Now - SinceLastPlayed).ToUnixTimeMilliseconds();
        // Checked before it is attached: if this throws, the player is neither changed nor saved.
        Player.CheckProgress(progress, Server.SaveCheck);
        player["gameState"] = progress;
        player.Save();
    }
}
