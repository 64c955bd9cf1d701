/*
 * Passes only a message, so the inherited milestone stays null.
 */
namespace Veltrane;

public class MilestoneNotFoundException(string message) : MilestoneException(message);
