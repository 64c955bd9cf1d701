namespace Platform.Review;

/// <summary>The store's own way to ask for a rating. It never tells whether the player gave one.</summary>
public interface IReviewService
{
    /// <summary>Gives the token for <see cref="LaunchReviewFlow"/>.</summary>
    Task<string> RequestReviewFlow();

    Task LaunchReviewFlow(string token);
}
