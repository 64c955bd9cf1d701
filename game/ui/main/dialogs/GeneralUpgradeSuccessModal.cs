using Veltrane;

namespace UI.Modals;

/// <summary>Shows what an upgrade of a business brought. There is no template of it yet.</summary>
[Unfinished("the whole dialog")]
public class GeneralUpgradeSuccessModal : Modal
{
    public IUpgradeableCurrency? Card { get; private set; }

    /// <param name="showMainScreenUpgradeAnimation">Whether the main screen shows the upgrade when the dialog closes.</param>
    public void Initialize(IUpgradeableCurrency card, bool showMainScreenUpgradeAnimation) => Card = card;
}
