/*
 * Caught by handlers of UpgradeException too; it takes no inner cause.
 */
namespace Veltrane;

public class InvalidUpgradeRequirementException(string message) : UpgradeException(message);
