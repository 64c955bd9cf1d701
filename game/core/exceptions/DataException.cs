/*
 * Base of DataNotFoundException and UnknownStageException; can wrap the error that caused it.
 */
namespace Veltrane;

public class DataException(string message, Exception? innerException = null) : Exception(message, innerException);
