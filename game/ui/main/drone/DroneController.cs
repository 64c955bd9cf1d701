namespace UI;

/// <summary>Will bring players a reward for watching a video. So far the drone stays at home.</summary>
[Unfinished("the drone never flies")]
public class DroneController : Component
{
    /// <param name="dronePrefab">What the drone of the stage looks like.</param>
    public void SpawnDrone(Template dronePrefab) => dronePrefab.Create(Node, active: false);
}
