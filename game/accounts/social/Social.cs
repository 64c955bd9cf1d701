/*
 * Follows the Facebook login and keeps the player's id, names and picture for the screens to read.
 * Load subscribes to the login events and runs the first check itself; each change then goes
 * through FollowLogin, which loads the name before the picture, or resets the friends after a
 * logout. Subscribers get no data with their callbacks and read it through the getters. The
 * helpers for Graph requests, JSON and pictures also serve the friends' lookup.
 */
using System.Text.Json.Nodes;
using Core;
using Core.Analytics;
using Core.Auth;
using Platform;
using Platform.Social;
using Server;
using Veltrane;

namespace Services;

public partial class Social(EntityStats entityStats) : ISocial, IService
{
    /// <summary>
    /// Keys in the preferences.
    /// </summary>
    private const string FacebookId = "FacebookId", FriendCount = "FriendCount";

    private readonly EntityStats _entityStats = entityStats;
    private Action? _userInformationReady, _userPictureReady, _friendsUpdated;
    private Sprite? _loggedInPicture;
    /// <summary>
    /// The picture's address is remembered to avoid loading the same one twice for a limited login.
    /// </summary>
    private string? _facebookFirstName, _facebookId, _facebookFullName, _currentProfilePicUrl;
    /// <summary>
    /// Tells a real logout from a start without a login, when the saved friends must not be
    /// cleared.
    /// </summary>
    private bool _wasLoggedIn;
    private Font? _fontAsset;

    private static IFacebook Facebook => SocialServices.Facebook;

    public void Load(Action<IService>? callback = null)
    {
        // Subscribed before the first check, so a login that finishes in between isn't missed. The
        // check is made by hand because the login may already be settled.
        FacebookAuthManager.FacebookLoginChange += LoginStatusChanged;
        FacebookAuthManager.FacebookInitialized += LoginStatusChanged;
        LoginStatusChanged();
        if (FacebookAuthManager.IsLoggedIn()) SendFacebookDataToServer().DoNotAwait();
    }

    public void Cleanup()
    {
        // The static events would otherwise keep this service alive and go on calling it.
        FacebookAuthManager.FacebookLoginChange -= LoginStatusChanged;
        FacebookAuthManager.FacebookInitialized -= LoginStatusChanged;
    }

    public string GetCachedFacebookId() => Preferences.GetText(FacebookId);

    public void SetCachedFacebookId(string? id) => Preferences.SetText(FacebookId, id ?? "");

    public void SubscribeToUserInfoReady(Action callback) => _userInformationReady += callback;

    public void UnsubscribeToUserInfoReady(Action callback) => _userInformationReady -= callback;

    public void SubscribeToUserPictureReady(Action callback) => _userPictureReady += callback;

    public void UnsubscribeToUserPictureReady(Action callback) => _userPictureReady -= callback;

    public void SubscribeToFriendsUpdated(Action callback) => _friendsUpdated += callback;

    public void UnsubscribeToFriendsUpdated(Action callback) => _friendsUpdated -= callback;

    public string? GetFirstName() => _facebookFirstName;

    public string? GetFullName() => _facebookFullName;

    public string? GetId() => _facebookId;

    public Sprite? GetProfilePicture() => _loggedInPicture;

    // The engine takes the letters that it lacks from the system's fonts.
    public Font GetNativeFont() => _fontAsset ??= Font.Parse("OpenSans-Bold");

    /// <summary>How the game server is told whose account is meant.</summary>
    public Dictionary<string, string> GetCloudAccountID() => new() { ["cloudAccountID"] = FacebookAuthManager.GetUserId() };

    private static Task<GraphResult> FacebookApiRequestAsync(string query)
    {
        // Read before the work is handed over, so the request uses the service that was current at
        // the time of the call.
        IFacebook service = Facebook;
        return PlatformWork.Run("facebook: " + query, () => service.GetAsync(query));
    }

    private static JsonObject? ObjectIn(string text)
    {
        try
        {
            // Valid JSON that isn't an object, such as a list, gives null just as malformed text
            // does.
            return ServerJson.Parse(text) as JsonObject;
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    /// <summary>
    /// Follows the keys one level at a time: "picture", "data", "url" reads the address inside two
    /// nested objects. A missing step, or one that isn't an object, passes null on instead of
    /// throwing.
    /// </summary>
    private static string? TextAt(JsonNode? node, params string[] path) =>
        ServerJson.ValueOf<string>(path.Aggregate(node, (owner, key) => (owner as JsonObject)?[key]));

    /// <summary>One attempt; null when it fails.</summary>
    private static async Task<Sprite?> GetPictureTexture(string? address)
    {
        // A null or relative address ends here, without a request.
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri)) return null;
        HttpClient client = GameNetwork.Current.Client;
        try
        {
            return Sprite.FromImage(address, await PlatformWork.Run("picture: " + address, () => client.GetByteArrayAsync(uri)));
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException)
        {
            // Only these two kinds of failure become null; others reach the caller.
            return null;
        }
    }

    /// <summary>
    /// The login events need a plain method, so the task is started here and handles its own
    /// failures.
    /// </summary>
    private void LoginStatusChanged() => FollowLogin().DoNotAwait();

    private async Task FollowLogin()
    {
        try
        {
            if (FacebookAuthManager.IsLoggedIn())
            {
                _wasLoggedIn = true;
                // The name's subscribers are told before the picture is loaded, so a picture that
                // fails doesn't hold back the name.
                await SetUserFacebookName();
                await SetUserFacebookPicture();
                return;
            }
            // The friends belong to the account that was left. The stored count is reset on either
            // path, and both events make the subscribers redraw as logged out.
            if (_wasLoggedIn) KnownFriends?.Clear();
            _wasLoggedIn = false;
            Preferences.SetNumber(FriendCount, 0);
            _userPictureReady?.Invoke();
            _userInformationReady?.Invoke();
        }
        catch (Exception failure)
        {
            Debug.LogError("LoginStatusChanged() exception");
            Debug.LogException(failure);
        }
    }

    private async Task SetUserFacebookName()
    {
        // A limited login has a profile but no token, so its details are read without a request.
        // Otherwise the Graph API is asked, and a failed or unreadable answer leaves the earlier
        // details in place.
        if (Facebook is { AccessToken: null, Profile: { } limited })
            (_facebookId, _facebookFullName, _facebookFirstName) = (limited.UserId, limited.Name, limited.FirstName);
        else if (await FetchFacebookData() is { Error: null } answer && ObjectIn(answer.RawText) is { } me)
            (_facebookId, _facebookFullName, _facebookFirstName) = (TextAt(me, "id"), TextAt(me, "name"), TextAt(me, "first_name"));

        // Without a first name, the full name is used for it.
        if (string.IsNullOrEmpty(_facebookFirstName)) _facebookFirstName = _facebookFullName;
        AnalyticsMediator.Instance.FireOneTimeEvent("facebookDetails", platform => platform.OnFacebookDetails(_facebookId ?? ""));
        _userInformationReady?.Invoke();
    }

    private static Task<GraphResult> FetchFacebookData() => FacebookApiRequestAsync("/me?fields=id,name,first_name,last_name,email");

    private async Task SetUserFacebookPicture()
    {
        // Only a limited login has an address to compare, and an unchanged one returns without
        // loading or notifying. With an access token the value is just a marker that selects the
        // Graph request, which is made each time.
        string? address = Facebook.AccessToken is null ? Facebook.Profile?.PictureUrl : "";
        if (address != "" && address == _currentProfilePicUrl) return;
        // A picture that can't be had throws before either field is assigned, so the previous
        // picture and address stay; FollowLogin logs the failure.
        Sprite? picture = address != "" ? await GetPictureTexture(address)
            : (await FacebookApiRequestAsync("/me/picture?type=square&height=128&width=128")).Picture is { } file ? Sprite.FromImage("me", file)
            : null;
        (_loggedInPicture, _currentProfilePicUrl) = (picture ?? throw new IOException("The profile's picture can't be had."), address);
        _userPictureReady?.Invoke();
    }
}
