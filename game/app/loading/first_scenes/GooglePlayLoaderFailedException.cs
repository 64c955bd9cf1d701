namespace Core;

/// <summary>The device lacks what its game service needs.</summary>
public class GooglePlayLoaderFailedException(string message, Exception? innerException = null) : Exception(message, innerException);
