namespace UI;

/// <summary>The way to the collected people. There are no collections to show yet.</summary>
[Unfinished("the way into the collections")]
public class CollectionsButton : Component
{
    public void Initialize()
    {
    }
}
