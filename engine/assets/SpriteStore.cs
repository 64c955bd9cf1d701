using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>The sprites that the build made of the authored drawings, each read on first use.</summary>
internal static class SpriteStore
{
    private static readonly ConcurrentDictionary<string, Sprite?> Sprites = [];

    public static Sprite? Find(string name) => Sprites.GetOrAdd(name, static name =>
        ContentPack.Default.Has("art/" + name) ? Read(name, ContentPack.Default.Read("art/" + name)) : null);

    private static Sprite Read(string name, byte[] data)
    {
        var numbers = new BinaryReader(new MemoryStream(data));
        var size = new Vector2(numbers.ReadSingle(), numbers.ReadSingle());
        Vector2 pivot = size * new Vector2(numbers.ReadSingle(), numbers.ReadSingle());
        var border = new Padding(numbers.ReadSingle(), numbers.ReadSingle(), numbers.ReadSingle(), numbers.ReadSingle());
        using var serialized = SKData.CreateCopy(data.AsSpan((int)numbers.BaseStream.Position));
        return new Sprite(name, SKPicture.Deserialize(serialized), size, pivot, border);
    }
}
