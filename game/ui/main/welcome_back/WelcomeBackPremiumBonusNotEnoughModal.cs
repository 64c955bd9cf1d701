namespace UI.Modals;

/// <summary>Says that tripling an absence costs more than the player has.</summary>
public class WelcomeBackPremiumBonusNotEnoughModal : Modal
{
    [Authored]
    private Button button = null!;

    public override void Initialize()
    {
        base.Initialize();
        button.Clicked.Add(Close);
    }
}
