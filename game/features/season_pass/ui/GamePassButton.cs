namespace UI;

/// <summary>The way to the season pass. It stays hidden until there is one.</summary>
[Unfinished("it stays hidden")]
public class GamePassButton : Component
{
    protected override void OnEnabled() => Object.SetActive(false);
}
