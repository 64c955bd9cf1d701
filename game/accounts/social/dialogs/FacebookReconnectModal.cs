using Core.Loading;
using Services;

namespace UI.Modals;

/// <summary>For a login that is no longer valid.</summary>
public class FacebookReconnectModal : FacebookPromptModal
{
    protected override void OnLogin()
    {
        var social = DependencyContainer.Resolve<ISocial>();
        bool isInvalid = social.GetFacebookConnectionStatus();
        Debug.Log($"[SocialScreen] GetFacebookErrorConnection: {isInvalid} OnLogin");
        if (!isInvalid)
        {
            base.OnLogin();
            return;
        }
        social.ReclaimUserFriendsPermission();
        Reload().DoNotAwait();
    }

    private static async Task Reload()
    {
        await Server.UserService.Instance.UserSaver.RequestSave(immediately: true, critical: true);
        await Scenes.Load(LoadingManager.SceneName);
    }
}
