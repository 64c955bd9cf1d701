namespace Server;

public class HttpErrorException(string message, Exception? innerException, ServerResponseDataObject? response) : Exception(message, innerException)
{
    public HttpErrorException(string message, ServerResponseDataObject? response) : this(message, null, response)
    {
    }

    public ServerResponseDataObject? Response { get; } = response;

    public bool errorCodeMatches(int code) => Response?.error?.code == code;
}
