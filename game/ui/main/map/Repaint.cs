namespace UI;

/// <summary>Shows a map in another weather or season: each picture below it gives way to its repainted twin, where it has one.</summary>
public class Repaint : Component
{
    /// <summary>A name in art/repaints.json.</summary>
    [Authored]
    private string _ending = null!;

    protected override void OnCreated()
    {
        foreach (Picture picture in GetAllInChildren<Picture>(inactive: true))
        {
            string twin = $"{picture.Sprite?.Name}_{_ending}";
            if (Assets.Has(typeof(Sprite), twin)) picture.Sprite = Assets.Sprite(twin);
        }
    }
}
