namespace Veltrane;

public interface IStageVisualData
{
    Template? DroneTemplate { get; }

    /// <summary>Fetched when the stage is entered.</summary>
    Named<Template> Map { get; }
}
