/*
 * Carries a file's name and locations beside success and cache flags; texts stay null until set.
 */
namespace Server;

public class GeneralStringServerResponse : ServerResponseDataObject
{
    public bool Success;
    public string? FileName;
    public string? S3URL;
    public string? ErrorMessage;
    public bool Cached;
    public string? LocalPath;
}
