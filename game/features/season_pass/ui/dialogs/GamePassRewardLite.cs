namespace Features.GamePass;

/// <summary>An amount under a picture that the template chooses.</summary>
public class GamePassRewardLite : Component
{
    [Authored]
    private Label _payoutText = null!;

    public void SetReward(int payout) => _payoutText.Text = $"{payout}";
}
