namespace Lantern;

/// <summary>What the mixer turns up and down together. The volume of the output counts for all.</summary>
public enum SoundGroup
{
    Output,
    Effects,
    Music,
}
