using UI.Screens;

namespace Core;

/// <summary>The template of one type of screen.</summary>
public class SpawnableScreen
{
    public GameScreen.Type ScreenType;

    public Template ScreenPrefab = null!;

    /// <summary>Takes its place while a timed event is played.</summary>
    public Template? ScreenPrefabEvents;
}
