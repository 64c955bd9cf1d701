namespace Veltrane;

/// <summary>Notes which content is played, and with it which branch of the save is the current one.</summary>
public class SetContentAction : PooledEvent, IAction
{
    private UserSavedData _userSavedData = null!;

    public override Type[] dispatchAs => DispatchAs<SetContentAction>.Own;

    public ContentInfo contentInfo { get; private set; } = null!;

    public void Load(UserSavedData userSavedData, ContentInfo contentInfo)
    {
        _userSavedData = userSavedData;
        this.contentInfo = contentInfo;
    }

    public void Do()
    {
        _userSavedData.contentId = contentInfo.contentDataId ?? "";
        _userSavedData.inEvent = contentInfo is EventContentInfo;
    }

    public override void OnReturnToPool()
    {
        _userSavedData = null!;
        contentInfo = null!;
    }
}
