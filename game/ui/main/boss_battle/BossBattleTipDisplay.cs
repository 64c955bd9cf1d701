/// <summary>Explains the contest before the first one.</summary>
public class BossBattleTipDisplay : Component
{
    [Authored]
    private Button confirmButton = null!;

    /// <summary>The player is ready.</summary>
    public Action? clicked;

    protected override void OnCreated() => confirmButton.Clicked.Add(() => clicked?.Invoke());
}
