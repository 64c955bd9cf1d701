/*
 * Forwards to Get for scene objects and components alike; the result may be null.
 */
namespace Extensions;

public static class SceneObjectExtensions
{
    public static T? GetComponentNoAlloc<T>(this SceneObject thing) where T : class => thing.Get<T>();

    public static T? GetComponentNoAlloc<T>(this Component component) where T : class => component.Get<T>();
}
