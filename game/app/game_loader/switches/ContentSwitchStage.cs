namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>A stage of a content switch. Whatever goes wrong in it comes out under its own message, which the player may read.</summary>
public abstract class ContentSwitchStage(string name, string failureMessage) : LoadingStage(name)
{
    public sealed override async Task LoadAsync(CancellationToken cancellationToken)
    {
        try
        {
            await Run(cancellationToken);
        }
        catch (Exception failure)
        {
            throw new Exception(failureMessage, failure);
        }
    }

    protected abstract Task Run(CancellationToken cancellationToken);
}
