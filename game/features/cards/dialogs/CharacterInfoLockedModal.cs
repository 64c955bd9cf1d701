using Veltrane;

namespace UI.Modals;

/// <summary>Tells where somebody can be found.</summary>
[Unfinished("the whole dialog")]
public class CharacterInfoLockedModal : Modal
{
    public void Initialize(IUpgradeableCurrency character) => Initialize();
}
