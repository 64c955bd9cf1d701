/*
 * Carries a numeric code beside the message of a consent failure.
 */
namespace Platform.Consent;

public sealed class ConsentException(int code, string message) : Exception(message)
{
    public int Code { get; } = code;
}
