namespace Core.Auth;

public class AuthException(string message) : Exception(message);
