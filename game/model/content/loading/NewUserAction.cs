namespace Veltrane;

/// <summary>For those who want to hear of a new player. Nobody queues it.</summary>
public class NewUserAction : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<NewUserAction>.Own;

    public UserSavedData userSavedData { get; private set; } = null!;

    public void Load(UserSavedData userSavedData) => this.userSavedData = userSavedData;

    public void Do()
    {
    }

    public override void OnReturnToPool() => userSavedData = null!;
}
