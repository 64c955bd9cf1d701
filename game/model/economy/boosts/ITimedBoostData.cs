namespace Veltrane;

public interface ITimedBoostData : IBoostData
{
    /// <summary>The seconds that one extension adds.</summary>
    int duration { get; }

    /// <summary>The most seconds that can be left after an extension.</summary>
    int maxDuration { get; }
}

public class TimedBoostExtendedData : BoostExtendedData;
