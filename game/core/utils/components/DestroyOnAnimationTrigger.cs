namespace Core.Utils;

/// <summary>Lets an animation end its object.</summary>
public class DestroyOnAnimationTrigger : Component
{
    public void SelfDestruct() => Object.Destroy();
}
