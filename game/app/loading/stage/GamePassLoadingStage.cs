using Features.GamePass;

namespace Core.Loading.GamePassLoading;

/// <summary>Starts the season pass. The game does without it when that fails.</summary>
public class GamePassLoadingStage(string name) : LoadingStage(name)
{
    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        try
        {
            SetProgress(0);
            await GamePassStarter.Singleton.InitializeAsync();
            SetProgress(100);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception("[Game Pass] Loading Failed", failure), 10);
        }
    }
}
