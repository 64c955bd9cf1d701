/*
 * Joins tier rewards with the handler that counts points towards them; GetState and SetState carry
 * its progress out and in.
 */
namespace Features.GamePass;

/// <summary>A ladder of tier rewards.</summary>
public interface ITrack
{
    TrackType TrackType { get; }

    ITrackProgressHandler ProgressHandler { get; }

    List<ITrackReward> Rewards { get; }

    ITrackState GetState();

    void SetState(ITrackState trackState);

    void SetStatus(TrackStatus status);

    TrackStatus Status { get; }

    void Cleanup();
}
