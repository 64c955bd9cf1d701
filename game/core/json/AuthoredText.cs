/*
 * Turns JSON strings into colours and vectors for JsonForms.Authored. Each static converter wraps
 * a parse function: colours go to Styles.ReadColor, vectors through Numbers. A FormatException
 * from either comes out as a JsonException, and writing is refused.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Core.Json;

/// <summary>Small values that designers write as text, as they do in templates.</summary>
internal static class AuthoredText
{
    public static readonly JsonConverter Color = new Converter<Color>(Styles.ReadColor);
    public static readonly JsonConverter Vector2 = new Converter<Vector2>(text => new Vector2(Numbers(text, 2)));
    public static readonly JsonConverter Vector3 = new Converter<Vector3>(text => new Vector3(Numbers(text, 3)));

    private static float[] Numbers(string text, int count)
    {
        // Repeated spaces don't count, and the decimal sign is a point whatever the device's
        // culture. For Vector2, "1.5  2" gives 1.5 and 2, while "1 2 3" throws because the count
        // differs.
        float[] numbers = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
        return numbers.Length == count ? numbers : throw new FormatException($"\"{text}\" should be {count} numbers");
    }

    private sealed class Converter<T>(Func<string, T> parse) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            try
            {
                return parse(reader.GetString() ?? "");
            }
            catch (FormatException mistake)
            {
                // Callers then see malformed text and malformed JSON as one kind of error, with
                // the parse error kept inside.
                throw new JsonException(mistake.Message, mistake);
            }
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            throw new NotSupportedException("Authored data is only read.");
    }
}
