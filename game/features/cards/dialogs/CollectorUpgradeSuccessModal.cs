using Veltrane;

namespace UI.Modals;

/// <summary>Celebrates a collector's new level, and leads to where it stands.</summary>
public class CollectorUpgradeSuccessModal : Modal
{
    [Authored]
    private CharacterUpgradeSuccessModal _characterSuccessPanel = null!;

    [Authored]
    private CollectorRewardDisplay _rewardDisplay = null!;

    [Authored]
    private Sprite _hourglassSprite = null!;

    private ICollectorEntity? _collector;

    public void Initialize(IUpgradeableCurrency upgradeableCurrency, ICollectorEntity collectorEntity, ICurrency collectorRewardCurrency)
    {
        base.Initialize();
        _collector = collectorEntity;
        _characterSuccessPanel.Initialize(upgradeableCurrency);
        int level = upgradeableCurrency.currentLevel;
        if (CollectorFacts.SpeedModifier(upgradeableCurrency) is not { } speed || !UpgradeFacts.Differ(speed.GetAmount(level - 1), speed.GetAmount(level)))
        {
            _rewardDisplay.Show(collectorRewardCurrency, $" x{collectorEntity.payout}", frequency: "");
            return;
        }
        int hours = CollectorFacts.Hours(CollectorFacts.SecondsAt(collectorEntity, speed, level));
        _rewardDisplay.Show(collectorRewardCurrency, $" {hours}h", frequency: "");
        _rewardDisplay.SetImage(_hourglassSprite);
    }

    /// <summary>Takes over the button of the panel, which would lead to a business.</summary>
    public void Confirm() => Close();

    public override void Close()
    {
        // First: no story may begin before the town has come to rest there.
        if (!IsClosed && _collector is not null) CollectorFacts.ShowInTown(_collector, _screenManager);
        base.Close();
    }
}
