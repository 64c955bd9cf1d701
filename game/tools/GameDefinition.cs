using Veltrane;

namespace Ombrix;

/// <summary>What the game is called among its makers.</summary>
public class GameDefinition : IDataAsset
{
    public string codeName = "";

    public static GameDefinition Instance => ProcessState.Of<State>().Instance ??= AuthoredData.Game.Load<GameDefinition>(nameof(GameDefinition));

    private sealed class State
    {
        public GameDefinition? Instance;
    }
}
