namespace UI.Modals;

/// <summary>Explains what friends add to the free crate.</summary>
public class LiquorBonusModal : Modal
{
    /// <summary>More add nothing.</summary>
    public const int MostFriends = 25;

    [Authored] private Button _sweetButton = null!;
    [Authored] private Label _friendsCount = null!;
    [Authored] private Label _quispCount = null!;

    public override void Initialize()
    {
        base.Initialize();
        _sweetButton.Clicked.Add(Close);
    }

    public void SetUp(int friendCount) => (_friendsCount.Text, _quispCount.Text) = ($"{friendCount}", $"+{Math.Min(friendCount, MostFriends)}");
}
