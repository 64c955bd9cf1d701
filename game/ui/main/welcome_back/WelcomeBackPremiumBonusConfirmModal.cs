using Core;
using Localization;

namespace UI.Modals;

/// <summary>Asks before hard currency is spent on tripling an absence.</summary>
public class WelcomeBackPremiumBonusConfirmModal : Modal
{
    [Authored]
    private Button _yesButton = null!;

    [Authored]
    private Button _cancelButton = null!;

    [Authored]
    private Label _reward = null!;

    [Authored]
    private Label _cost = null!;

    /// <summary>For the end of a day, which takes them.</summary>
    [Authored]
    private SceneObject _coinsDoNotKeep = null!;

    public override bool EndsWithEvent => true;

    public override Button? PositiveButton => _yesButton;

    public override Button? NegativeButton => _cancelButton;

    /// <summary>Calls back when the player agrees and can pay. Taking the price is the caller's to do.</summary>
    public void Initialize(EntityStats entityStats, ScreenManager screenManager, Action onPressed, string? cashIconName, double reward, int cost)
    {
        _reward.Text = SpriteTag.Of(cashIconName) + Translator.AbbreviateNumberShort(reward);
        _cost.Text = SpriteTag.HardCurrency + cost;
        _coinsDoNotKeep.SetActive(entityStats.IsNextStageDue);
        CloseAfter(_yesButton, () =>
        {
            if (entityStats.HardCurrencyAmount >= cost) onPressed();
            else _screenManager.ShowModal<WelcomeBackPremiumBonusNotEnoughModal>(forceToTopOfQueue: true);
        });
    }
}
