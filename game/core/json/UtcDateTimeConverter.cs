/*
 * Reads and writes DateTime for JsonForms.Wire so that values come back with the kind Utc. Text
 * that is no date fails as a JsonException.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Core.Json;

/// <summary>Times travel in UTC; one that doesn't name its zone is taken as UTC.</summary>
internal sealed class UtcDateTimeConverter : JsonConverter<DateTime>
{
    /// <summary>
    /// A stated offset is converted: 12:00+02:00 becomes 10:00 UTC, while 12:00 without one stays
    /// 12:00.
    /// </summary>
    private const DateTimeStyles Utc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    public override DateTime Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        DateTime.TryParse(reader.GetString(), CultureInfo.InvariantCulture, Utc, out var time)
            ? time
            : throw new JsonException($"\"{reader.GetString()}\" is no date and time.");

    /// <summary>
    /// Only local times are shifted; an unspecified kind is just labelled UTC, as in reading.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.Kind == DateTimeKind.Local ? value.ToUniversalTime() : DateTime.SpecifyKind(value, DateTimeKind.Utc));
}
