using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Lantern;

/// <summary>A recorded sound, held as 16-bit samples, which stay in their place in memory for those who play them.</summary>
public sealed class SoundClip
{
    private readonly short[] _samples;

    /// <param name="name">The name to find it by.</param>
    /// <param name="samples">The channels' samples in turn.</param>
    /// <param name="sampleRate">Samples a second in each channel.</param>
    /// <param name="channels">1 or 2.</param>
    public SoundClip(string name, ReadOnlySpan<short> samples, int sampleRate = 44100, int channels = 1)
    {
        if (channels is not (1 or 2) || sampleRate <= 0 || samples.IsEmpty)
            throw new ArgumentException($"{name} is no sound: it needs samples in one or two channels.");
        Name = name;
        _samples = GC.AllocateUninitializedArray<short>(samples.Length, pinned: true);
        samples.CopyTo(_samples);
        SampleRate = sampleRate;
        Channels = channels;
    }

    public string Name { get; }
    public int SampleRate { get; }
    public int Channels { get; }
    public ReadOnlySpan<short> Samples => _samples;

    /// <summary>Seconds at a pitch of 1.</summary>
    public float Length => (float)_samples.Length / Channels / SampleRate;

    /// <summary>Reads a .wav file with plain 16-bit samples.</summary>
    /// <exception cref="FormatException">The data is something else, or cut off.</exception>
    public static SoundClip FromWave(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..12].SequenceEqual("WAVE"u8))
            throw new FormatException($"{name} is no .wav file.");
        int rate = 0, channels = 0;
        for (ReadOnlySpan<byte> rest = file[12..]; rest.Length >= 8;)
        {
            int size = BinaryPrimitives.ReadInt32LittleEndian(rest[4..]);
            if (size < 0 || size > rest.Length - 8)
                break;
            ReadOnlySpan<byte> chunk = rest.Slice(8, size);
            if (rest.StartsWith("fmt "u8) && size >= 16)
            {
                int kind = BinaryPrimitives.ReadInt16LittleEndian(chunk), bits = BinaryPrimitives.ReadInt16LittleEndian(chunk[14..]);
                if (kind != 1 || bits != 16)
                    throw new FormatException($"{name} must have plain 16-bit samples.");
                channels = BinaryPrimitives.ReadInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
            }
            else if (rest.StartsWith("data"u8) && rate > 0)
            {
                return new SoundClip(name, MemoryMarshal.Cast<byte, short>(chunk), rate, channels);
            }
            // Chunks start at even places.
            rest = rest[Math.Min(rest.Length, 8 + size + (size & 1))..];
        }
        throw new FormatException($"{name} is cut off.");
    }

    public override string ToString() => Name;
}
