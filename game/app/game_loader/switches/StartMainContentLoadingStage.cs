namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>Restarts the game with the main content.</summary>
public class StartMainContentLoadingStage(string name) : ContentSwitchStage(name, "Start main content loading stage failed")
{
    protected override async Task Run(CancellationToken cancellationToken)
    {
        SetProgress(50);
        await PexilLoader.Instance.RestartGame(BuildVersionService.Instance!.MainContentInto, cancellationToken);
        SetProgress(100);
    }
}
