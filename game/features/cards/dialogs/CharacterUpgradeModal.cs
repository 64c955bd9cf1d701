using Veltrane;

namespace UI.Modals;

/// <summary>Raises a character's level.</summary>
[Unfinished("the whole dialog")]
public class CharacterUpgradeModal : Modal
{
    public void Initialize(IUpgradeableCurrency character) => Initialize();
}
