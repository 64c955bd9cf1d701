using Veltrane;

namespace UI.Modals;

/// <summary>Celebrates a character's new level. There is no template of it yet.</summary>
[Unfinished("the whole dialog")]
public class CharacterUpgradeSuccessModal : Modal
{
    public IUpgradeableCurrency? Card { get; private set; }

    public void Initialize(IUpgradeableCurrency card) => Card = card;
}
