/*
 * Separates, by type, a request refused because another runs, a failed friends' lookup and a
 * Facebook timeout.
 */
namespace Services;

public class ConcurrentRequestException : Exception;

public class FriendLookupException(string message) : Exception(message);

public class FacebookTimeoutException(string message) : Exception(message);
