/*
 * A DataException without an inner cause, which handlers of DataException catch too.
 */
namespace Veltrane;

public class DataNotFoundException(string message) : DataException(message);
