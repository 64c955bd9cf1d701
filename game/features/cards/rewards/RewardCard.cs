/*
 * Sets the marks and the amount that lie over a reward's picture, whatever its kind. Lock and
 * checkmark follow from two remembered flags, which Refresh turns into visibility after each
 * change; the other marks are switched directly.
 */
using Localization;
using Vuxo.Utils;

namespace Features.Cards;

/// <summary>What the small cards of all rewards have: the amount, and marks for locked, earned, new and "tap to learn more".</summary>
public class RewardCard : Component
{
    private const double LargestPlainAmount = 1_000_000;

    [Authored]
    private Label _rewardAmountText = null!;

    [Authored]
    private Picture _lockImage = null!;

    [Authored]
    private Picture _checkmarkImage = null!;

    [Authored]
    private Picture _newImage = null!;

    [Authored]
    private Picture _infoImage = null!;

    private bool _locked = true;
    private bool _showLocking = true;

    /// <summary>
    /// Exactly 1,000,000 is still written out, as "x 1000000"; only amounts above it are
    /// abbreviated.
    /// </summary>
    public void SetRewardAmount(double amount) =>
        _rewardAmountText.Text = "x " + (amount > LargestPlainAmount ? Translator.AbbreviateNumberShortClean(amount) : $"{amount}");

    public void SetLocked(bool locked)
    {
        _locked = locked;
        Refresh();
    }

    /// <summary>False shows neither lock nor checkmark.</summary>
    public void SetShowLocking(bool showLocking)
    {
        _showLocking = showLocking;
        Refresh();
    }

    /// <summary>
    /// Lock and checkmark exclude each other, and both are off when locking isn't shown.
    /// </summary>
    public void Refresh()
    {
        _lockImage.Object.SetActive(_showLocking && _locked);
        _checkmarkImage.Object.SetActive(_showLocking && !_locked);
    }

    /// <summary>
    /// The object must carry a Grayscale component, or this throws.
    /// </summary>
    public void SetGrayscale(bool isGrey) => Get<Grayscale>()!.Enabled = isGrey;

    public void ShowNew(bool show) => _newImage.Object.SetActive(show);

    public void ShowInfo(bool show) => _infoImage.Object.SetActive(show);
}
