using Veltrane;

namespace Core;

/// <summary>The news that the player can read.</summary>
[Unfinished("no news are fetched")]
public class NewsFeatureService : IService
{
    /// <summary>Asks the map's button to hide at its next step.</summary>
    public bool HideNewsButtonOnMap;

    /// <summary>Whether the map shows the button.</summary>
    public bool IsNewsButtonOnMap;

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
