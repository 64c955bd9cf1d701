using Veltrane;

namespace Core;

/// <summary>The game loader: what is loaded now, and the container through which everything is reached.</summary>
public class PexilLoader
{
    public static PexilLoader Instance => ProcessState.Of<PexilLoader>();

    /// <summary>Null until the application has composed its services.</summary>
    public DependencyContainer? DependencyContainer { get; private set; }

    public IContent? CurrentContent { get; set; }

    /// <summary>Null between the end of a stage and the load of the next one.</summary>
    public IStage? CurrentStage { get; set; }

    public void Initialize(DependencyContainer container) => DependencyContainer = container;

    /// <summary>Takes the running stage out of the model.</summary>
    public void EndStage()
    {
        if (CurrentStage is not { } stage)
            return;
        stage.End();
        CurrentStage = null;
    }
}
