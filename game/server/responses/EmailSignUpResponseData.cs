/*
 * Holds the answer to an email sign-up as plain fields that HTTPClient can fill from JSON.
 */
namespace Server;

public class EmailSignUpResponseData : ServerResponseDataObject
{
    public bool isCreated;
    public string? errorCode;
    public string? errorMsg;
    public string? email;
    public string? emailStatus;
}
