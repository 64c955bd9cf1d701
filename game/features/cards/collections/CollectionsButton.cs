namespace UI;

/// <summary>The way to the collected people. There are no collections to show yet.</summary>
public class CollectionsButton : Component
{
    public void Initialize()
    {
    }
}
