using Veltrane;

namespace UI.Modals;

/// <summary>Tells who somebody is.</summary>
[Unfinished("the whole dialog")]
public class CharacterInfoModal : Modal
{
    public void Initialize(IUpgradeableCurrency character) => Initialize();
}
