/*
 * Shares no base but Exception with InvalidVisualDataException, so each needs its own handler.
 */
namespace Veltrane;

public class MissingVisualDataException(string message, Exception? innerException = null) : Exception(message, innerException);
