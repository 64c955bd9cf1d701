namespace Server;

public class NetworkException(string message) : Exception(message);
