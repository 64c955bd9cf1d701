/*
 * Turns a recipe in XML into a mono 16-bit .wav file. Bake reads the root's settings, makes a
 * Voice of each child element, lets them all add into one buffer, then applies the room and last
 * of all ToWave, which sets the loudness. Because of that last step, the volumes of voices only
 * matter relative to each other. Mistakes in the recipe are reported as BakeExceptions with their
 * line.
 */
using System.Globalization;
using System.Text;
using System.Xml;
using System.Xml.Linq;

namespace Bake;

/// <summary>
/// One authored sound: voices that play notes, in a room. It is as long as its notes, or as its length says, and exactly as loud.
/// </summary>
public sealed class SoundRecipe(string file, string xml)
{
    /// <summary>The sound as a .wav file.</summary>
    public byte[] Bake()
    {
        XElement root = Parse();
        int rate = (int)Number(root, "rate", 44100);
        double step = Number(root, "step", 0.1), volume = Number(root, "volume", 0.7), length = Number(root, "length", 0), room = Number(root, "room", 0);
        bool isLoop = root.Attribute("loop")?.Value == "true";
        Voice[] voices = [.. root.Elements().Select(element => ReadVoice(element, step))];
        // The sound ends when the last note has faded: "C5 E5:2" with a step of 0.1 and a release
        // of 0.05 lasts 0.35 seconds. The room's value is both its share in the mix and the
        // seconds added for it to ring out; a loop needs none, as its tail wraps round to the
        // start.
        if (length <= 0)
            length = voices.SelectMany(voice => voice.Notes.Select(note => note.Start + note.Length + voice.Release)).DefaultIfEmpty(0.1).Max() + (isLoop ? 0 : room);

        var samples = new float[(int)(length * rate)];
        foreach (Voice voice in voices)
            voice.Play(samples, rate, isLoop);
        if (room > 0)
            new Room(rate).Fill(samples, (float)room, isLoop);
        return ToWave(samples, rate, volume, isLoop);
    }

    private XElement Parse()
    {
        try
        {
            return XDocument.Parse(xml, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException problem)
        {
            throw BakeException.At(file, problem.LineNumber, problem.Message);
        }
    }

    private Voice ReadVoice(XElement element, double step)
    {
        // The element's name must match a timbre in case as well: <Bell>, not <bell>.
        if (!Enum.TryParse(element.Name.LocalName, out Timbre timbre))
            throw BakeException.At(file, Line(element), $"there is no voice <{element.Name.LocalName}>: take {string.Join(", ", Enum.GetNames<Timbre>())}");
        try
        {
            // ParseAll runs only as its notes are taken, so they are collected here, inside the
            // try, where its FormatException can still be given a line.
            Note[] notes = [.. Note.ParseAll(element.Attribute("notes")?.Value ?? "C5", Number(element, "at", 0), Number(element, "step", step), Number(element, "hold", 0))];
            var usual = new Voice(timbre, notes);
            // What the element leaves out keeps the default that Voice declares.
            return usual with
            {
                Volume = Number(element, "volume", usual.Volume),
                Attack = Number(element, "attack", usual.Attack),
                Decay = Number(element, "decay", usual.Decay),
                Release = Number(element, "release", usual.Release),
                Slide = Number(element, "slide", usual.Slide),
            };
        }
        catch (FormatException problem)
        {
            throw BakeException.At(file, Line(element), problem.Message);
        }
    }

    /// <summary>
    /// An absent attribute gives the usual value, but one that is present and unreadable is an
    /// error. The invariant culture reads "0.5" alike on every machine.
    /// </summary>
    private double Number(XElement element, string attribute, double usual)
    {
        if (element.Attribute(attribute) is not { } text)
            return usual;
        return double.TryParse(text.Value, CultureInfo.InvariantCulture, out double number) ? number
            : throw BakeException.At(file, Line(text), $"{attribute} is no number: \"{text.Value}\"");
    }

    private static int Line(IXmlLineInfo place) => place.LineNumber;

    private static byte[] ToWave(float[] samples, int rate, double volume, bool isLoop)
    {
        // The loudest sample is brought to volume * 32767, about 22937 for 0.7. The lower bound on
        // the peak keeps silence from dividing by zero.
        float peak = Math.Max(1e-6f, samples.Max(Math.Abs)), scale = (float)(volume * short.MaxValue) / peak;
        // An end that isn't quite silent would click.
        int fade = isLoop ? 0 : Math.Min(samples.Length, rate / 100);
        using var data = new MemoryStream();
        using (var writer = new BinaryWriter(data, Encoding.ASCII))
        {
            int size = samples.Length * sizeof(short);
            writer.Write("RIFF"u8);
            // What follows this field: 4 bytes for WAVE, 24 for the format chunk, 8 for the data
            // chunk's header, then the samples.
            writer.Write(36 + size);
            writer.Write("WAVEfmt "u8);
            writer.Write(16);
            // Format 1 is plain PCM, and the next 1 is the number of channels. The byte counts
            // below hold for a single channel of 16 bits, so they must change together with it.
            writer.Write((short)1);
            writer.Write((short)1);
            writer.Write(rate);
            writer.Write(rate * sizeof(short));
            writer.Write((short)sizeof(short));
            writer.Write((short)16);
            writer.Write("data"u8);
            writer.Write(size);
            // At a rate of 44100 the last 441 samples fall in a straight line, the final one to
            // 1/441. In a loop fade is 0, the quotient is never below 1, and nothing is faded, so
            // the end joins the start.
            for (int i = 0; i < samples.Length; i++)
                writer.Write((short)(samples[i] * scale * Math.Min(1, (samples.Length - i) / (float)Math.Max(1, fade))));
        }
        return data.ToArray();
    }
}
