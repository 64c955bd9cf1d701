/*
 * Shares the base RewardException with RewardNotFoundException, so one handler can catch both.
 */
namespace Veltrane;

public class InvalidRewardClaimException(string message) : RewardException(message);
