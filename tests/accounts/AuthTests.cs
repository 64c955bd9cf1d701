/*
 * Checks which way of signing in is chosen and which account the player ends up with. Most tests
 * call Initialize, which hands the AuthManager singleton the GameService below, and choose through
 * that service's properties who is signed in on the device and whether a credential can be had.
 * The host then signs in, and Player reads the outcome from the shared SignIn service.
 * AuthManager, SignIn, Preferences and App are reached statically, so the steps within a test
 * build on one another and their order matters.
 */
using Core;
using Core.Auth;
using Platform.SignIn;
using Server;
using Services;
using Tests.Server;

namespace Tests.Accounts;

public sealed class AuthTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so host and game service are not
    /// shared between cases.
    /// </summary>
    private readonly GameHost _host = new();
    private readonly GameService _service = new();

    /// <summary>
    /// Read anew at each use, so it follows a change of account; somebody has to be signed in.
    /// </summary>
    private static string Player => SignIn.Service.CurrentUser!.UserId;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_same_anonymous_account_plays_on_this_device_from_start_to_start()
    {
        // The device outlives the three hosts, each disposed before the next one starts, so what
        // carries over is what the device has kept.
        using var device = new Device();
        var players = new HashSet<string>();
        for (int i = 0; i < 3; i++)
        {
            using GameHost host = device.Start();
            host.SignIn();
            players.Add(Player);
            // The first start has no account and makes an anonymous one; the later two find it and
            // use no way of signing in.
            Assert.Equal(i == 0 ? AuthType.Anonymous : AuthType.None, AuthManager.Instance.CurrentlyUsedAuthType);
            host.Await(AuthManager.Instance.getAnonymousUser());
            // Asking for an anonymous user must not make another one: six additions leave one id
            // in the set.
            players.Add(Player);
        }
        Assert.Single(players);
    }

    [Theory]
    // On a phone with a game service, who is signed in there decides; on the other system a linked account is left alone.
    [InlineData("Android", null, null, false, AuthType.Anonymous)]
    [InlineData("Android", null, "ann", false, AuthType.GooglePlayGames)]
    [InlineData("Android", "", null, false, AuthType.None)]
    [InlineData("Android", "", "ann", false, AuthType.GooglePlayGames)]
    [InlineData("Android", "", "ann", true, AuthType.None)]
    [InlineData("Android", "ann", "ann", true, AuthType.None)]
    [InlineData("Android", "ann", "bob", true, AuthType.GooglePlayGames)]
    [InlineData("iOS", null, "ann", true, AuthType.AppleGameCenter)]
    [InlineData("iOS", "", "ann", false, AuthType.AppleGameCenter)]
    [InlineData("iOS", "", "ann", true, AuthType.None)]
    [InlineData("iOS", "ann", "bob", false, AuthType.None)]
    [InlineData("Linux", null, "ann", false, AuthType.Anonymous)]
    [InlineData("Linux", "", "ann", false, AuthType.None)]
    public void How_to_sign_in_depends_on_the_device_and_its_game_service(string platform, string? linked, string? player, bool skips, AuthType expected)
    {
        App.Device = App.Device with { Platform = platform };
        _service.Player = player;
        Initialize();
        // Null leaves the device without an account, an empty text makes an anonymous one, and a
        // name also links that account.
        if (linked != null) _host.Await(AuthManager.Instance.getAnonymousUser());
        if (linked is { Length: > 0 })
        {
            // Both providers get the name, so a row holds whichever platform it sets.
            _host.Await(SignIn.Service.LinkWithCredentialAsync(new SignInCredential(ProviderIds.GooglePlayGames, linked)));
            _host.Await(SignIn.Service.LinkWithCredentialAsync(new SignInCredential(ProviderIds.AppleGameCenter, linked)));
        }
        // With an unlinked account on Android and ann at the service, 0 leads to a Play Games
        // sign-in and 1 to none.
        AuthManager.Instance.SetSkipSilentLoginOnStart(skips ? 1 : 0);
        Assert.Equal(expected, _host.Await(AuthManager.Instance.DetermineAuthType()));
    }

    [Fact]
    public void An_account_at_the_game_service_keeps_its_progress()
    {
        Initialize();
        _host.SignIn();
        string first = Player;

        // The player of the game service is tied to the account that is there.
        _service.Player = "ann";
        _host.SignIn();
        // The link is added to the anonymous account, so the id stays the same.
        Assert.Equal((first, "ann"), (Player, AuthManager.Instance.GetLinkToGooglePlayGames?.UserId));

        // Another player on the same device has an account of their own, and finds it again.
        _service.Player = "bob";
        _host.SignIn();
        string second = Player;
        Assert.NotEqual(first, second);
        _service.Player = "ann";
        _host.SignIn();
        Assert.Equal(first, Player);
    }

    [Fact]
    public void A_game_service_player_who_has_another_account_changes_to_it_only_on_request()
    {
        Initialize();
        SignInAccount owner = _host.Await(SignIn.Service.SignInWithCredentialAsync(new SignInCredential(ProviderIds.GooglePlayGames, "ann")));
        // The second sign-in makes the guest the current user while ann's credential stays with
        // the owner, so linking ann to the guest must clash.
        SignInAccount guest = _host.Await(SignIn.Service.SignInWithCredentialAsync(new SignInCredential("elsewhere", "guest")));
        _service.Player = "ann";
        _host.SignIn();
        Assert.Equal((guest.UserId, 1), (Player, Preferences.GetNumber(AuthManager.SKIP_AUTO_LINKING_ON_START_KEY)));

        // Two switches make the request: one lets the silent login run again, the other permits
        // loading the account that already has the credential.
        AuthManager.Instance.SetSkipSilentLoginOnStart(0);
        AuthManager.Instance.SetLoadOldSocialAccountOnConflict(1);
        _host.SignIn();
        Assert.Equal((owner.UserId, 0), (Player, Preferences.GetNumber(AuthManager.IGNORE_LINKING_CONFLICT)));
    }

    [Fact]
    public void A_game_service_that_breaks_down_keeps_nobody_out()
    {
        Initialize();
        _service.Player = "ann";
        // The service still names a player but throws when asked for a credential, so the session
        // has to come about with no provider linked.
        _service.GivesCredentials = false;
        _host.SignIn();
        Assert.True(UserService.Instance.SessionEstablished);
        Assert.Empty(SignIn.Service.CurrentUser!.Providers);
    }

    [Fact]
    public void The_sign_in_is_tried_four_times()
    {
        SignIn.Local.Conduct.IsOffline = true;
        DateTimeOffset start = _host.Clock.GetUtcNow();
        // The failure reaches the caller only after the waits between tries, which pass on the
        // host's clock and add up to 2 to 3 seconds.
        Assert.Throws<IOException>(() => _host.Await(AuthManager.Instance.getAnonymousUser()));
        Assert.InRange((_host.Clock.GetUtcNow() - start).TotalSeconds, 2, 3);
    }

    [Fact]
    public void A_player_who_is_signed_out_elsewhere_is_told()
    {
        Initialize();
        _host.SignIn();
        _host.Expect("showing code 1001");
        // Signs out behind the game's back; the step after it lets the game notice.
        SignIn.Local.SignOut();
        _host.Step();
    }

    private void Initialize() => AuthManager.Instance.Initialize(new ScreenManager(), new Social(null!), _service);

    /// <summary>A device's game service with somebody signed in, or nobody.</summary>
    private sealed class GameService : FirebaseFrictionlessAuthClient
    {
        public string? Player { get; set; }

        public bool GivesCredentials { get; set; } = true;

        /// <summary>
        /// Both values come from one property: ann gives true and "ann", null gives false and an
        /// empty id.
        /// </summary>
        public override Task<(bool Ok, string PlayerId)> SignInGooglePlayGamesAsync() => Task.FromResult((Player != null, Player ?? ""));

        public override Task<(bool Ok, string PlayerId)> SignInAppleGameCenterAsync() => SignInGooglePlayGamesAsync();

        /// <summary>
        /// A refusal is thrown at the call itself, not through a failed task.
        /// </summary>
        public override Task<SignInCredential> GetGooglePlayCredential() => GivesCredentials
            ? Task.FromResult(new SignInCredential(ProviderIds.GooglePlayGames, Player!))
            : throw new AuthException("No credential");
    }
}
