/*
 * Names the consent states; Undetermined is zero, so an unset status starts there.
 */
namespace Platform.Consent;

public enum ConsentStatus
{
    Undetermined,
    Required,
    NotRequired,
    Obtained,
}
