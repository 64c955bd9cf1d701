/*
 * Puts a rating question on the sheet, after handing out a fresh id as the token for it.
 */
using Platform.Sheets;

namespace Platform.Review;

/// <summary>Asks on the sheet, and keeps the answer to itself.</summary>
public sealed class LocalReview(Surroundings surroundings) : IReviewService
{
    public Conduct Conduct { get; } = new(surroundings);

    public async Task<string> RequestReviewFlow()
    {
        await Conduct.Answer().ConfigureAwait(false);
        return surroundings.NewId("review").ToString("N");
    }

    /// <summary>
    /// Typed as a plain Task, so the caller learns when the sheet is done but not what was chosen.
    /// </summary>
    public Task LaunchReviewFlow(string token) => surroundings.Sheet.Ask(
        new Sheet("review_title", "review_text") { Source = "review_source", Picture = "icon", Choices = ["review_good", "review_fair", "review_poor"] });
}
