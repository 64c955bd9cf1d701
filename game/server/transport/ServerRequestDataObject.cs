namespace Server;

public class ServerRequestDataObject
{
    public int seq;
    public string? segment;
}
