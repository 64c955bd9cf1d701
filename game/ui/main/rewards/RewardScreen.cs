using Core;

namespace UI.Screens;

/// <summary>Shows how much of one family of rewards the player has collected. Nothing opens it.</summary>
public class RewardScreen : GameScreen
{
    [Authored(Optional = true)]
    private List<CharacterDisplaySlot> characterSlots = [];

    [Authored]
    private Button returnButton = null!;

    [Authored]
    private Label rewardCountDisplay = null!;

    /// <summary>A tag or a rarity.</summary>
    [Authored]
    private string tagToShow = null!;

    private ObtainedCount _count = null!;

    public void BackToMainScreen() => PexilLoader.Instance.DependencyContainer!.Resolve<ScreenManager>().CurrentScreen = Type.MainScreen;

    public void UpdateCharacterSlots() => characterSlots = GetAllInChildren<CharacterDisplaySlot>();

    protected override void OnCreated()
    {
        _count = new ObtainedCount(tagToShow, rewardCountDisplay);
        returnButton.Clicked.Add(BackToMainScreen);
    }

    protected override void OnEnabled() => _count.ShowWhileEnabled(this);
}
