/*
 * Bakes small SVG drawings into a pack in a temporary folder and reads the result back. Put writes
 * the sources below content, Pack runs the baker over them and opens the pack, and the tests
 * compare names, header numbers, pixels, cache files or error messages. The constructor lays down
 * styles.xml first, as the drawings take their colours from it. xUnit makes a new instance for
 * each test, so each has its own folder, which Dispose removes.
 */
using Bake;
using SkiaSharp;

namespace Tests.Baking;

public sealed class ContentPackTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("brindlewick-bake-").FullName;

    public ContentPackTests() => Put("styles.xml", """<Styles><Palette ink="#102030" leaf="#00FF00" leaf-dark="#008000" brick="#FF0000" brick-dark="#800000" /></Styles>""");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Drawings_become_sprites_in_the_colours_of_the_styles()
    {
        // Each pair in data-variants makes one sprite, named after the word before the colon:
        // good:leaf gives tile_good.
        Put("art/a/tile.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 20" data-border="1 2 3 4" data-pivot="0.25 0" data-variants="good:leaf bad:brick">
              <rect width="40" height="20" fill="var(--tone)" />
            </svg>
            """);
        Put("data/note.txt", "kept as it is");
        using Lantern.ContentPack pack = Pack();

        Assert.Equal(["art/tile_bad", "art/tile_good"], pack.List("art/"));
        Assert.Equal("kept as it is", pack.ReadText("data/note.txt"));
        var numbers = new BinaryReader(new MemoryStream(pack.Read("art/tile_good")));
        // A sprite begins with eight floats: width and height from the viewBox, then the pivot,
        // then the four borders.
        Assert.Equal([40, 20, 0.25f, 0, 1, 2, 3, 4], Enumerable.Range(0, 8).Select(_ => numbers.ReadSingle()));
    }

    [Fact]
    public void A_drawing_has_levels_and_borrows_shapes()
    {
        Put("art/parts/house.svg", """<svg xmlns="http://www.w3.org/2000/svg"><rect id="door" width="8" height="8" /></svg>""");
        // Level 1 has only the green door, while level 2 paints the red one over it. The file in
        // parts lends its shape and yields no sprite of its own.
        Put("art/room.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8" data-levels="1 2">
              <use href="house.svg#door" fill="var(--leaf)" />
              <use href="house.svg#door" fill="var(--brick)" data-levels="2" />
            </svg>
            """);
        using Lantern.ContentPack pack = Pack();

        Assert.Equal(["art/room_1", "art/room_2"], pack.List("art/"));
        Assert.Equal(["#00FF00", "#FF0000"], pack.List("art/").Select(Middle));

        string Middle(string name)
        {
            // The picture follows the eight floats, so the first 32 bytes are skipped.
            using var picture = SKPicture.Deserialize(pack.Read(name).AsSpan(8 * sizeof(float)));
            using var bitmap = new SKBitmap(8, 8);
            using var canvas = new SKCanvas(bitmap);
            canvas.DrawPicture(picture);
            SKColor colour = bitmap.GetPixel(4, 4);
            return $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
        }
    }

    [Fact]
    public void Only_what_changed_is_baked_again()
    {
        // The first drawing uses the ink colour and the second names none, so only the first
        // depends on the change to styles.xml below.
        Put("art/one.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><rect width="8" height="8" fill="var(--ink)" /></svg>""");
        Put("art/two.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><rect width="4" height="4" /></svg>""");
        Pack().Dispose();
        string[] before = Directory.GetFiles(Path.Combine(_folder, "cache"));
        Put("styles.xml", """<Styles><Palette ink="#405060" /></Styles>""");
        Pack().Dispose();
        // Of the earlier cache files exactly one name may remain. Two would mean that the change
        // of ink went unnoticed, none that the untouched drawing was baked again too.
        Assert.Single(before.Intersect(Directory.GetFiles(Path.Combine(_folder, "cache"))));
    }

    [Theory]
    [InlineData("""<svg xmlns="http://www.w3.org/2000/svg"/>""", "a.svg(1): error BAKE: the svg element needs a viewBox")]
    [InlineData("<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 8 8\">\n<text>Hi</text></svg>", "a.svg(2): error BAKE: <text> can't be drawn")]
    [InlineData("<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 8 8\">\n\n<rect fill=\"var(--sky)\"/></svg>", "a.svg(3): error BAKE: styles.xml has no colour or measure \"sky\"")]
    [InlineData("""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><use href="#hat" /></svg>""", "a.svg(1): error BAKE: there is no shape \"#hat\" to use")]
    [InlineData("""<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><rect></svg>""", "a.svg(1): error BAKE")]
    public void A_faulty_drawing_is_named_with_its_line(string svg, string fault)
    {
        Put("art/a.svg", svg);
        Assert.Contains(fault, Assert.Throws<BakeException>(Pack).Message);
    }

    private void Put(string file, string text)
    {
        string path = Path.Combine(_folder, "content", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// The cache lies beside the content and outlives the call, so a second Pack in the same test
    /// can reuse it. The caller must dispose of the pack, and do so before packing again to the
    /// same path.
    /// </summary>
    private Lantern.ContentPack Pack()
    {
        string pack = Path.Combine(_folder, "content.pack");
        Bake.ContentPack.Write(Path.Combine(_folder, "content"), pack, Path.Combine(_folder, "cache"));
        return new Lantern.ContentPack(pack);
    }
}
