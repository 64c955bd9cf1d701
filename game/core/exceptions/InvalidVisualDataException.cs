/*
 * Derives from Exception directly, so handlers of DataException don't catch it.
 */
namespace Veltrane;

public class InvalidVisualDataException(string message, Exception? innerException = null) : Exception(message, innerException);
