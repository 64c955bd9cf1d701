/*
 * Keeps an index from a business id to the ids of the character cards whose modifiers target it.
 * RegisterCharacter fills it and the getters read it. Between Load and Cleanup, a
 * ClearContentAction empties it, after which cards must be registered again.
 */
namespace Veltrane;

public class CharacterManager(IEventManager eventManager) : ICharacterManager, IService
{
    private readonly Dictionary<string, List<string>> _generatorCharacters = [];

    public void Load(Action<IService>? callback = null) =>
        eventManager.SubscribeEventListener<ClearContentAction>(ContentCleared);

    public void Cleanup() => eventManager.UnsubscribeEventListener<ClearContentAction>(ContentCleared);

    public void RegisterCharacter(IUpgradeableCurrencyData characterData)
    {
        // A modifier that affects all names no single business, so a card with only such modifiers
        // is filed nowhere.
        foreach (IModifierData data in characterData.modifierDatas.Where(data => !data.affectAll))
        {
            List<string> cards = _generatorCharacters.DefaultGet(data.modifiableId!);
            // Two modifiers of one card may target the same business; the card is still listed
            // once.
            if (!cards.Contains(characterData.id))
                cards.Add(characterData.id);
        }
    }

    public List<string> GetGeneratorCharacter(string generatorId) =>
        _generatorCharacters.GetValueOrDefault(generatorId) ?? [];

    public List<string> GetGeneratorCharacters(IGenerator generator) =>
        GetGeneratorCharacter(generator.generatorData.id);

    private void ContentCleared(ClearContentAction clearContentAction) => _generatorCharacters.Clear();
}
