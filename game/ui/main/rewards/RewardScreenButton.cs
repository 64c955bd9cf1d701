namespace UI;

/// <summary>The button on a map that belongs to a <see cref="Screens.RewardScreen"/>, with the same count. No map has one.</summary>
public class RewardScreenButton : Component
{
    [Authored]
    private Label _unlockCountDisplay = null!;

    [Authored]
    private string tagToShow = null!;

    [Authored(Optional = true)]
    private SceneObject? _lockedState;

    [Authored(Optional = true)]
    private SceneObject? _unlockedState;

    private ObtainedCount _count = null!;

    public void SetLockedState() => SetLocked(true);

    public void SetUnlockedState() => SetLocked(false);

    protected override void OnCreated() => _count = new ObtainedCount(tagToShow, _unlockCountDisplay);

    protected override void OnEnabled() => _count.ShowWhileEnabled(this);

    private void SetLocked(bool locked)
    {
        _lockedState?.SetActive(locked);
        _unlockedState?.SetActive(!locked);
    }
}
