using Core.Utils;

namespace UI.Modals;

/// <summary>Says why a link can't be redeemed here and now.</summary>
/// <param name="reason">How the log calls it.</param>
public abstract class DeepLinkNoticeModal(string reason) : NoticeModal
{
    public override void Initialize()
    {
        base.Initialize();
        SmartLogger.Log($"deeplink {reason} modal initialized", SmartLoggerTags.DEEPLINK_ACTIVITY);
    }
}
