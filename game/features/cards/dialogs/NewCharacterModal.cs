using Veltrane;

namespace UI.Modals;

/// <summary>Introduces a character that the player has just got. There is no template of it yet.</summary>
[Unfinished("the whole dialog")]
public class NewCharacterModal : Modal
{
    public IUpgradeableCurrency? Card { get; private set; }

    public void Initialize(IUpgradeableCurrency card) => Card = card;
}
