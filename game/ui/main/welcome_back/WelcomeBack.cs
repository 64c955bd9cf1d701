using Veltrane;

namespace Core;

/// <summary>Will tell returning players what their businesses earned. The earnings themselves are paid without it.</summary>
[Unfinished("the report and its bonuses")]
public class WelcomeBack : Component, IService
{
    /// <summary>Null until the first stage has loaded.</summary>
    public static WelcomeBack? Instance
    {
        get => ProcessState.Of<State>().Instance;
        private set => ProcessState.Of<State>().Instance = value;
    }

    public bool ShowingWelcomeBack => false;

    /// <summary>Called at every load of a stage.</summary>
    public void Initialize(DependencyContainer container) => Instance = this;

    /// <param name="callBack">Handed on to a check that has to wait.</param>
    public void CheckWelcomeBackModal(Action? callBack)
    {
    }

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }

    private sealed class State
    {
        public WelcomeBack? Instance;
    }
}
