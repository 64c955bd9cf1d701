/*
 * Base of the milestone errors; milestone is null unless the constructor that takes one was used.
 */
namespace Veltrane;

public class MilestoneException(string message, Exception? innerException = null) : Exception(message, innerException)
{
    public MilestoneException(IMilestone milestone, string message) : this(message) => this.milestone = milestone;

    public IMilestone? milestone { get; }
}
