namespace Core;

/// <summary>The build of the content that the game server wants the player to have.</summary>
public class BuildDataObject
{
    public BuildContentInfo? mainContentOverrides;
    public BuildContentInfo? eventContentOverrides;
}
