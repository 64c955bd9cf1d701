namespace UI;

/// <summary>Sets up the collections' scene, and brings the main game back when the player leaves it.</summary>
[Unfinished("the scene and all that it does")]
public class CollectionsFeatureInitializer : Component
{
    /// <summary>What was switched off on the way in, in the order in which it is to come back.</summary>
    public List<SceneObject> objectsToReactivateOnExit { get; set; } = [];
}
