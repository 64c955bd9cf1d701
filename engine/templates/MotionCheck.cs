using System.Reflection;

namespace Lantern;

/// <summary>Finds what an animator's clips would move or call in vain: at run time that goes unnoticed.</summary>
internal static class MotionCheck
{
    public static IEnumerable<string> Faults(Part part, AnimationGraph motions)
    {
        foreach (AnimationClip clip in motions.States.Select(state => state.Clip).OfType<AnimationClip>().Distinct())
        {
            foreach (AnimationTrack track in clip.Tracks)
            {
                if (part.Child(track.Path) is not { } moved)
                    yield return $"{clip} moves \"{track.Path}\", which isn't there";
                else if (!HasMember(moved, track.Member))
                    yield return $"{clip} changes {track.Member}, which \"{moved.Name}\" doesn't have";
            }
            foreach (ClipEvent call in clip.Events)
            {
                if (!part.Components.Exists(component => call.FindIn(component.Type) != null))
                    yield return $"{clip} calls {call.Method}, which nothing on \"{part.Name}\" has";
            }
        }
    }

    private static bool HasMember(Part part, string member)
    {
        string[] names = member.Split('.');
        // The last one can be a part of a vector or colour.
        if (names[^1].Length == 1)
            names = names[..^1];
        if (names is [nameof(SceneObject.Active)])
            return true;
        Type node = part.Blueprint.Place.IsLayout ? typeof(LayoutRect) : typeof(Node);
        return names.Length == 1 && CanSet(node, names[0])
            || part.Components.Exists(component => (names.Length == 1 || component.Type.Name == names[0]) && CanSet(component.Type, names[^1]));
    }

    private static bool CanSet(Type type, string property) =>
        type.GetProperty(property, BindingFlags.Instance | BindingFlags.Public)?.GetSetMethod() != null;
}
