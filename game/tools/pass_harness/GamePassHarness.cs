namespace Features.GamePass;

/// <summary>Opens and closes the bare panels that drive the season pass, at a key.</summary>
public class GamePassHarness : Component
{
    [Authored]
    private Template _panels = null!;

    [Authored(Optional = true)]
    private Key _key = Key.F2;

    private SceneObject? _shown;

    protected override void OnFrame()
    {
        if (!InputState.IsPressed(_key)) return;
        if (_shown.Exists()) _shown.Destroy();
        else if (GamePassFacade.Instance?.GetCurrentState() is null) Debug.LogWarning($"There is no season pass before day {GamePassStarter.FirstStageIndex + 1}");
        else _shown = _panels.Create();
    }
}
