/*
 * Fetches the player's Facebook friends, remembers them in the shared save and combines them with
 * the game server's progress data. An upload checks login and permission, asks Facebook, forwards
 * the raw reply to the server, updates the save and then tells the subscribers.
 * GetFriendsLeaderboard waits for a friends request that is under way, then asks the server about
 * the known friends and the player. The save's KnownFriends links the two paths, and is null while
 * no save is loaded.
 */
using System.Text.Json.Nodes;
using Core;
using Core.Auth;
using Platform.Social;
using Server;
using UI.NativeDialogs;
using Veltrane;

namespace Services;

// Who the friends are, and how they get on.
public partial class Social
{
    /// <summary>
    /// Both sides must be larger than this: 64 by 64 is dropped, 128 by 128 is kept.
    /// </summary>
    private const int LargestUselessPicture = 64;

    private bool _requestingLeaderboard, _facebookErrorConnection;
    /// <summary>
    /// Held while Facebook is being asked for the friends, so that RequestLeaderboard can await the
    /// same request.
    /// </summary>
    private Task<GraphResult>? _currentFriendsDataRequest;

    private static Dictionary<string, SocialFriend>? KnownFriends => PlayerSaveState.LoadedSharedSave?.SocialSaveData?.KnownFriends;

    /// <summary>Null outside an event.</summary>
    private string? PlayedEventId => _entityStats is { IsInEvent: true } ? _entityStats.ActiveEvent?.ContentInfo.id : null;

    /// <summary>
    /// While no save is loaded, the count stored by the last upload or logout stands in.
    /// </summary>
    public int GetCurrentFriendCount() => KnownFriends?.Count ?? Preferences.GetNumber(FriendCount);

    /// <summary>
    /// With 12 known friends of whom 3 play the current event, this gives 3 during the event and 12
    /// outside it.
    /// </summary>
    public virtual int GetCurrentBonusFriendCount() =>
        PlayedEventId is { } id ? KnownFriends?.Values.Count(friend => friend.CurrentEvent == id) ?? 0 : GetCurrentFriendCount();

    public bool GetFacebookConnectionStatus() => _facebookErrorConnection;

    /// <summary>Starts the upload of the friends. Never fails.</summary>
    public Task SendFacebookDataToServer()
    {
        TryUploadingFriends();
        return Task.CompletedTask;
    }

    public void TryUploadingFriends()
    {
        // A limited login has no access token and ends at the second warning. The uploads run as
        // tasks of their own, so this catch covers the checks and not what fails later inside
        // them.
        try
        {
            if (!FacebookAuthManager.IsLoggedIn()) Debug.LogWarning("[Facebook] not logged in yet");
            else if (Facebook.AccessToken?.Permissions is null) Debug.LogWarning("[Facebook] no access token with permissions");
            else if (FacebookAuthManager.HasUserFriendsPermission) TryUploadingFriendsPermissionsGranted().DoNotAwait();
            else AskForFriendsPermission().DoNotAwait();
        }
        catch (Exception failure)
        {
            Debug.LogError("[Facebook] Try loading friends failed. Continue... Exception: " + failure);
        }
    }

    /// <summary>
    /// The login's own result is ignored, because UploadIfGranted looks at the actual login and
    /// permission.
    /// </summary>
    public void ReclaimUserFriendsPermission() => FacebookAuthManager.Login((_, _) => UploadIfGranted("[Facebook] "));

    public async Task<SocialFriend[]?> GetFriendsLeaderboard(float currentTime)
    {
        // Thrown before the try, so that a refused caller doesn't run the finally and clear the
        // flag of the request that is still running.
        if (_requestingLeaderboard) throw new ConcurrentRequestException();
        _requestingLeaderboard = true;
        try
        {
            // The await has to stay inside the try: returning the bare task would clear the flag
            // early and bypass the catches.
            return FacebookAuthManager.IsLoggedIn() && _facebookId is { Length: > 0 } ownId ? await RequestLeaderboard(ownId, currentTime) : [];
        }
        catch (Exception failure) when (failure.Message.Contains("Request timeout"))
        {
            throw new FacebookTimeoutException("The request to Facebook timed out. Please try again later.");
        }
        catch (Exception)
        {
            return null;
        }
        finally
        {
            _requestingLeaderboard = false;
        }
    }

    /// <summary>
    /// The friend's picture is set along with the result, and is null when the download fails or
    /// the image is too small.
    /// </summary>
    private static async Task<Sprite?> FetchProfilePic(SocialFriend friend) =>
        friend.Picture = await GetPictureTexture(friend.PictureUrl) is { Size: { X: > LargestUselessPicture, Y: > LargestUselessPicture } } picture ? picture : null;

    private static async Task SendFriendsPermissionsToVuxo(string rawText)
    {
        try
        {
            var body = new Dictionary<string, object?> { ["fbData"] = rawText, ["fbId"] = FacebookAuthManager.GetUserId() };
            await HTTPClient.SendRequestAsync<ServerResponseDataObject>(new HTTPRequest("/social/fbFriends", "PUT", body, headers: []), 3);
        }
        catch (HTTPRequestNetworkFailureException failure)
        {
            // After a network failure the dialog's callback sends the same text again; other
            // failures are only logged.
            ConnectionLostNativeDialog.Create(failure.ToConciseString(), () => SendFriendsPermissionsToVuxo(rawText).DoNotAwait());
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
        }
    }

    /// <summary>Those whom Facebook no longer lists stay.</summary>
    private static void Remember(JsonObject friends)
    {
        if (KnownFriends is not { } known) return;
        // A reply without a "data" array adds nobody, and an entry without an id is skipped.
        foreach (JsonNode? entry in friends["data"] as JsonArray ?? [])
        {
            if (TextAt(entry, "id") is not { Length: > 0 } id) continue;
            // An entry that exists is updated in place, so its progress, picture and event survive
            // a new upload.
            SocialFriend friend = known[id] = known.GetValueOrDefault(id) ?? new SocialFriend();
            (friend.ID, friend.Name, friend.PictureUrl) = (id, TextAt(entry, "name"), TextAt(entry, "picture", "data", "url"));
        }
    }

    private async Task AskForFriendsPermission()
    {
        await Facebook.LogInAsync([FacebookAuthManager.FriendsPermission]);
        UploadIfGranted("");
    }

    private void UploadIfGranted(string logPrefix)
    {
        // A player who is logged in but refused the permission gets neither an upload nor an
        // error.
        if (!FacebookAuthManager.IsLoggedIn()) Debug.LogError(logPrefix + "Not logged in after requesting new permission!");
        else if (FacebookAuthManager.HasUserFriendsPermission) TryUploadingFriendsPermissionsGranted().DoNotAwait();
    }

    private async Task TryUploadingFriendsPermissionsGranted()
    {
        // The task is stored before it is awaited, which lets a leaderboard request that starts
        // meanwhile find it.
        GraphResult result = await (_currentFriendsDataRequest = FacebookApiRequestAsync("/me/friends?fields=id,name,picture.width(128).height(128)"));
        _currentFriendsDataRequest = null;
        if (result.Error != null)
        {
            Debug.Log("[SocialScreen] errorMsg: " + result.RawText);
            // An OAuthException means that the login must be renewed, which is recorded and ends
            // the upload quietly. Other errors throw.
            _facebookErrorConnection = result.RawText.Contains("OAuthException");
            if (!_facebookErrorConnection) throw new FriendLookupException("Error calling facebook API: " + result.Error);
            Debug.Log("[SocialScreen] we got OAthException");
            return;
        }
        SendFriendsPermissionsToVuxo(result.RawText).DoNotAwait();
        Remember(ObjectIn(result.RawText) ?? throw new FriendLookupException("Could not decode facebook response"));
        // The count is stored after Remember, so that it includes the new friends, and before the
        // event, whose subscribers read the counts.
        Preferences.SetNumber(FriendCount, GetCurrentFriendCount());
        _friendsUpdated?.Invoke();
    }

    /// <summary>
    /// Returns the friends in the order of the dictionary with the player last; nothing is sorted
    /// by score here.
    /// </summary>
    private async Task<SocialFriend[]> RequestLeaderboard(string ownId, float currentTime)
    {
        if (_currentFriendsDataRequest is { } upload && (await upload).Error is { } error)
            throw new FriendLookupException("Error getting friends leaderboard: " + error);

        // With a save loaded this is its own dictionary, not a copy, so changes below reach the
        // save. The picture downloads aren't awaited; rows watch each friend's PictureTask
        // instead.
        Dictionary<string, SocialFriend> known = KnownFriends ?? [];
        // One whom the server has announced has no address yet, and is to be tried when there is one.
        foreach (SocialFriend friend in known.Values.Where(friend => friend is { Picture: null, PictureUrl.Length: > 0 }))
            friend.PictureTask ??= FetchProfilePic(friend);
        // A missing response gives an empty list, whereas an exception makes GetFriendsLeaderboard
        // return null.
        if (await UserService.Instance.RequestLeaderboard([.. known.Keys, ownId]) is not { } response) return [];

        // The player is added separately below, and would otherwise be listed twice if saved among
        // the friends.
        known.Remove(ownId);
        var you = new SocialFriend { IsYou = true, ID = ownId, Name = _facebookFullName, Picture = _loggedInPicture, CurrentEvent = PlayedEventId };
        // The index counts from 0 and the stage from 1, so index 4 is shown as stage 5.
        you.MainData.Stage = _entityStats.CurrentStageIndex + 1;
        List<SocialFriend> ranked = [];
        foreach (SocialFriend friend in known.Values.Append(you))
        {
            // Whoever the server doesn't report is left out, and that includes the player.
            if (string.IsNullOrEmpty(friend.ID) || Array.Find(response.LeaderboardUsers, user => user.ID == friend.ID) is not { } told) continue;
            // The server only knows what was last saved.
            if (!friend.IsYou) Merge(told, friend, currentTime);
            ranked.Add(friend);
        }
        return [.. ranked];
    }

    private void Merge(SocialFriend told, SocialFriend friend, float currentTime)
    {
        (friend.MainData, friend.EventData) = (told.MainData, told.EventData);
        if (PlayedEventId is not { } eventId) return;
        // Must run before CurrentEvent is overwritten. A friend who goes from no event to the
        // played one is marked; on the next merge both match, but the mark stays because of the
        // "or".
        friend.Updated |= friend.CurrentEvent != eventId && told.CurrentEvent == eventId;
        (friend.CurrentEvent, friend.TimeUpdateReceived) = (told.CurrentEvent, currentTime);
    }
}
