namespace Features.GamePass;

/// <summary>What is saved of a player for one pass.</summary>
public interface IGamePassUserData
{
    /// <summary>Null when the player hasn't begun the pass.</summary>
    IGamePassState? GamePassState { get; set; }
}
