namespace Tools;

/// <summary>Keeps the tools on its object through all scenes, and in a debug build brings those that players never load.</summary>
public class DeveloperTools : Component
{
    [Authored]
    private Template[] _debugBuildOnly = null!;

    protected override void OnCreated()
    {
        Object.KeepBetweenScenes();
        if (!Debug.isDebugBuild) return;
        foreach (Template tool in _debugBuildOnly) tool.Create().KeepBetweenScenes();
    }
}
