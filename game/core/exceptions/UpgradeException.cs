/*
 * Base of InvalidUpgradeRequirementException; can wrap the error that caused it.
 */
namespace Veltrane;

public class UpgradeException(string message, Exception? innerException = null) : Exception(message, innerException);
