/*
 * Turns one SVG text into the bytes that go into the pack, or into a picture for Preview and
 * ProgramIcon. Both public ways in start with Parse, which turns down what can't be drawn, and end
 * in the private Record, which hands the tree to the SVG reader. Values and borrowed shapes must
 * be filled in beforehand, as StyleValues.Fill does. Faults leave as BakeExceptions that carry the
 * file and a line.
 */
using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Bake;

/// <summary>One authored drawing: its size, pivot and nine-slice border, and the picture itself.</summary>
public sealed class Drawing(string file, string svg)
{
    /// <summary>The form that the game reads: width, height, pivot x and y, border left, top, right and bottom, then the serialized picture.</summary>
    public byte[] Bake()
    {
        XElement root = Parse();
        // With viewBox "0 0 132 66" the size is box[2] = 132 by box[3] = 66. Only the view box is
        // demanded; pivot and border have defaults.
        float[] box = Numbers(root, "viewBox", 4) ?? throw BakeException.At(file, 1, "the svg element needs a viewBox");
        float[] pivot = Numbers(root, "data-pivot", 2) ?? [0.5f, 0.5f];
        float[] border = Numbers(root, "data-border", 4) ?? [0, 0, 0, 0];

        using var data = new MemoryStream();
        // The inner scope closes the writer, which flushes it, before the bytes are taken; ToArray
        // still works on the closed stream.
        using (var writer = new BinaryWriter(data))
        {
            foreach (float number in (float[])[box[2], box[3], .. pivot, .. border])
                writer.Write(number);
            using SKPicture picture = Record(root, box);
            using SKData serialized = picture.Serialize();
            writer.Write(serialized.Span);
        }
        return data.ToArray();
    }

    public SKPicture Record()
    {
        XElement root = Parse();
        return Record(root, Numbers(root, "viewBox", 4)!);
    }

    private XElement Parse()
    {
        try
        {
            XElement root = XDocument.Parse(svg, LoadOptions.SetLineInfo).Root!;
            // The ids are kept with a leading #, since an href is compared just as it is written.
            // Borrowed shapes are found too, because StyleValues has already put them into the
            // text.
            HashSet<string> ids = [.. root.Descendants().Select(element => $"#{(string?)element.Attribute("id")}")];
            foreach (XElement element in root.Descendants())
            {
                if (element.Name.LocalName is "text" or "image")
                    throw BakeException.At(file, ((IXmlLineInfo)element).LineNumber, $"<{element.Name.LocalName}> can't be drawn: words belong to labels, pictures to shapes");
                if ((string?)element.Attribute("href") is { } shape && !ids.Contains(shape))
                    throw BakeException.At(file, ((IXmlLineInfo)element).LineNumber, $"there is no shape \"{shape}\" to use");
            }
            return root;
        }
        catch (XmlException problem)
        {
            throw BakeException.At(file, problem.LineNumber, problem.Message);
        }
    }

    private SKPicture Record(XElement root, float[] box)
    {
        // One unit of the view box is one unit of the picture, whatever size the file gives itself.
        root.SetAttributeValue("width", box[2]);
        root.SetAttributeValue("height", box[3]);
        using var reader = new SKSvg();
        SKPicture drawn = reader.FromSvg(root.ToString(SaveOptions.DisableFormatting))
            ?? throw BakeException.At(file, 1, "this drawing can't be read");
        // Recorded once more, since the reader owns its picture.
        using var recorder = new SKPictureRecorder();
        // The bounds given here become the CullRect, by which Preview and ProgramIcon lay out and
        // scale.
        recorder.BeginRecording(new SKRect(0, 0, box[2], box[3])).DrawPicture(drawn);
        return recorder.EndRecording();
    }

    private float[]? Numbers(XElement root, string attribute, int count)
    {
        if (root.Attribute(attribute) is not { } text)
            return null;
        string[] parts = text.Value.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        // Blanks and commas both separate, so "0,0, 10 10" is four numbers. One that can't be read
        // sets count to -1, which no array length equals, so the check below throws.
        for (int i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]))
                count = -1;
        return numbers.Length == count ? numbers : throw BakeException.At(file, ((IXmlLineInfo)text).LineNumber, $"{attribute} isn't made of the numbers it needs: \"{text.Value}\"");
    }
}
