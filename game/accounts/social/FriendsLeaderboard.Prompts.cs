using System.Collections;
using System.Numerics;
using Core;
using Core.Auth;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

// What the tab brings up by itself, when the player comes and goes.
public partial class FriendsLeaderboard
{
    /// <summary>The index of the stage from which names are offered, and up to which newcomers are left in peace.</summary>
    private const int FifthStage = 4;

    private static readonly Vector2 IndicatorOffset = new(100, 0);

    [Authored] private ScrollView scrollRect = null!;

    private bool _hideNag, _hasNagged, _wasSeen;

    protected override void OnEnabled() => StartRoutine(Arrive());

    protected override void OnDisabled()
    {
        if (!_wasSeen) return;
        _wasSeen = false;
        // At once, for the button below the screens looks right after this.
        foreach (SocialFriend friend in PlayerSaveState.LoadedSharedSave?.SocialSaveData.KnownFriends.Values ?? Enumerable.Empty<SocialFriend>()) friend.Updated = false;
        // A moment later: the tab is also switched off when the whole game goes.
        MainThread.Post(() =>
        {
            if (IsReady) NagOnce();
        });
    }

    private IEnumerator Arrive()
    {
        // Screens are made switched on, and hidden at once: that is no visit.
        do yield return null;
        while (!IsReady);
        _wasSeen = true;
        scrollRect.VerticalPosition = 1;
        UpdateHideNag();
        CheckShowNameChangeAlert();
        CheckShowNameChangeIntro();
    }

    private void NagOnce()
    {
        if (!_hasNagged && !_hideNag && !FacebookAuthManager.IsLoggedIn()) ShowNagModal();
    }

    private void UpdateHideNag() => _hideNag = _entityStats.CurrentStageIndex <= FifthStage && !Save.FacebookFTUESeen;

    private void CheckShowNameChangeAlert() => changeNameAlert?.SetActive(!Save.FreeNameChangeUsed);

    private void CheckShowNameChangeIntro()
    {
        if (!Save.IsNameStillToOffer()) return;
        _hideNag = true;
        if (_entityStats.CurrentStageIndex >= FifthStage) StartRoutine(ShowNameChangeIntroModal());
    }

    private IEnumerator ShowNameChangeIntroModal()
    {
        var tutorials = PexilLoader.Instance.DependencyContainer!.Resolve<IPlotPointService>();
        while (tutorials.plotPointController is { isPlaying: true } || _screenManager!.ActiveModal is not null) yield return null;
        if (!Save.IsNameStillToOffer()) yield break;
        _screenManager.ShowModal<CustomNameIntroModal>(forceToTopOfQueue: false)
            ?.SetEventButton(changeNameButton, IndicatorOffset, "", finalStep: true, hideCharacter: true);
    }

    private void ShowNagModal() => Ask<FacebookNagModal>();

    private void ShowReconnectModal() => Ask<FacebookReconnectModal>();

    private void Ask<T>() where T : FacebookPromptModal
    {
        _hasNagged = true;
        _screenManager!.ShowModal<T>(forceToTopOfQueue: false)?.Initialize(OnFacebookLoggedIn, OnFacebookLogInError);
    }
}
