namespace Veltrane;

/// <summary>Groups currencies for look-ups. A rarity counts as a tag too.</summary>
public interface ITagData : IStaticData;
