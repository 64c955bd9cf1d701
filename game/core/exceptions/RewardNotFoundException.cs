/*
 * Adds only a type, so handlers of RewardException catch it too.
 */
namespace Veltrane;

public class RewardNotFoundException(string message) : RewardException(message);
