using UI.Modals;

namespace UI;

/// <summary>Sits on the level's star, whose motion tells it when the number is to change.</summary>
public class CharacterLevelIconRelay : Component
{
    [Authored(Optional = true)]
    private CharacterUpgradeSuccessModal? characterUpgradeSuccessModal;

    public void OnLevelChange() => characterUpgradeSuccessModal?.OnChangeLevel();
}
