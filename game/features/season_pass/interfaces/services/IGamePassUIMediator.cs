namespace Features.GamePass;

/// <summary>Hands the pass's changes on to its views.</summary>
public interface IGamePassUIMediator
{
    void OnOnGamepassStateUpdated(IGamePassState state);
}
