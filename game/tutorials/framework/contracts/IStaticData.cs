namespace Quarn.Framework;

/// <summary>A record that others name by its id.</summary>
public interface IStaticData
{
    string id { get; }
}

/// <summary>What is made of a record while the game runs.</summary>
public interface IEntity;
