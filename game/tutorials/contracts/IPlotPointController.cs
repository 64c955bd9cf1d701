namespace Quarn.Framework;

public delegate void OnSequenceQueued(IPlotPointSequenceData sequence);

public delegate void OnSequenceLoaded(IPlotPointSequenceData sequence);

public delegate void OnSequenceStarted(IPlotPointSequenceData sequence);

public delegate void OnSequenceCompleted(IPlotPointSequenceData sequence);

public delegate void OnSequenceEnded(IPlotPointSequenceData sequence);

public delegate void OnFramePlayed(IPlotPointFrameData frameData, int index);

public delegate void OnFrameSet(int index);

/// <summary>Plays the tutorials of the running stage, one at a time.</summary>
public interface IPlotPointController
{
    event OnSequenceLoaded? onSequenceLoaded;

    event OnSequenceStarted? onSequenceStarted;

    event OnSequenceQueued? onSequenceQueued;

    /// <summary>The player went on from the last frame.</summary>
    event OnSequenceCompleted? onSequenceCompleted;

    /// <summary>Completed, skipped or given up.</summary>
    event OnSequenceEnded? onSequenceEnded;

    /// <summary>The first action of a frame has started.</summary>
    event OnFramePlayed? onFramePlayed;

    event OnFrameSet? onFrameSet;

    bool isPlaying { get; }

    /// <summary>Whether nothing plays and nothing waits to.</summary>
    bool plotPointsFinished { get; }

    IPlotPointSequenceData? activeSequence { get; }

    int currentFrameIndex { get; }

    /// <summary>What every stage may use without having it.</summary>
    IPlotPointDataAsset[] allActions { get; }

    IPlotPointDataAsset[] allActivationConditions { get; }

    /// <summary>Shows that frame; one that isn't there ends the sequence.</summary>
    void SetFrameIndex(int index);

    /// <summary>Forgets what plays and what waits, without telling of an end.</summary>
    void Cleanup();

    /// <summary>Plays it when its turn has come. Null only looks whether the next one's has.</summary>
    void Play(IPlotPointSequenceData? sequence, bool waitForClearMainScreen);

    /// <summary>Whether nothing is between the player and the town: some tutorials wait for that.</summary>
    void ScreenStateChanged(bool isClear);

    void Resume();

    /// <summary>Keeps further sequences from starting. One that plays goes on.</summary>
    void Pause();

    void Stop();
}
