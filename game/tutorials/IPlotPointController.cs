namespace Veltrane;

/// <summary>Plays the tutorials of the running stage.</summary>
public interface IPlotPointController
{
    event Action<object>? onSequenceEnded;

    bool isPlaying { get; }

    bool plotPointsFinished { get; }

    /// <summary>Whether nothing is between the player and the town: some tutorials wait for that.</summary>
    void ScreenStateChanged(bool isClear);
}
