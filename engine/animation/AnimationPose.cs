namespace Lantern;

/// <summary>
/// Puts the clip that plays onto the object. Members that only an earlier clip animated go back to what they were before.
/// </summary>
internal sealed class AnimationPose(SceneObject root)
{
    private readonly Dictionary<AnimationClip, (AnimatedMember Member, AnimationTrack Track)[]> _clips = [];
    private readonly Dictionary<(string, string), AnimatedMember?> _members = [];

    /// <summary>What this animator has changed: the members of the clip that plays, and those on their way back.</summary>
    private readonly List<AnimatedMember> _held = [];

    private (AnimatedMember Member, AnimationTrack Track)[] _tracks = [];
    private float _blended, _blendSeconds;

    public void Begin(AnimationClip? clip, float blendSeconds)
    {
        (_blended, _blendSeconds) = (0, blendSeconds);
        _tracks = clip == null ? [] : Bind(clip);
        foreach (AnimatedMember member in _held)
            member.IsAnimated = false;
        foreach ((AnimatedMember member, _) in _tracks)
        {
            member.IsAnimated = true;
            if (!_held.Contains(member))
            {
                member.Find();
                _held.Add(member);
            }
        }
        foreach (AnimatedMember member in _held)
            member.StartBlend();
    }

    /// <summary>True while numbers are still on their way from the last clip to this one.</summary>
    public bool Apply(float clipTime, float seconds)
    {
        _blended += seconds;
        float share = _blended >= _blendSeconds ? 1 : _blended / _blendSeconds;
        foreach ((AnimatedMember member, AnimationTrack track) in _tracks)
            member.Apply(track, clipTime, share);
        for (int i = _held.Count - 1; i >= 0; i--)
        {
            if (_held[i].IsAnimated)
                continue;
            _held[i].GiveBack(share);
            if (share >= 1)
                _held.RemoveAt(i);
        }
        return share < 1;
    }

    private (AnimatedMember, AnimationTrack)[] Bind(AnimationClip clip)
    {
        if (_clips.TryGetValue(clip, out var tracks))
            return tracks;
        var found = new List<(AnimatedMember, AnimationTrack)>(clip.Tracks.Count);
        foreach (AnimationTrack track in clip.Tracks)
        {
            if (!_members.TryGetValue((track.Path, track.Member), out AnimatedMember? member))
                _members[(track.Path, track.Member)] = member = AnimatedMember.Find(root, track);
            if (member != null)
                found.Add((member, track));
            else
                Log.Error($"{clip} animates {track}, which {root} doesn't have.");
        }
        return _clips[clip] = [.. found];
    }
}
