using Veltrane;

namespace Vuxo.Audio;

/// <summary>The sounds of one part of the game by their ids, and its background music.</summary>
public class AudioBank : IDataAsset
{
    public string id = "";
    protected List<BankEntry> bank = [];
    public BackgroundSettings backgroundSettings = new();

    private Dictionary<string, BankEntry>? bankLookup;

    public List<BankEntry> Bank => bank;

    /// <summary>Null for an unknown id.</summary>
    public BankEntry? Find(string soundId) => (bankLookup ??= bank.ToDictionary(entry => entry.id)).GetValueOrDefault(soundId);
}

/// <summary>A bank made from another one.</summary>
public class AudioBankOverride : AudioBank
{
    public Named<AudioBank> baseBank;
}
