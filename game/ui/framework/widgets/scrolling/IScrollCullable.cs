namespace UI;

/// <summary>Something in a long list that can be switched off while it is out of sight.</summary>
public interface IScrollCullable
{
    /// <summary>How high in the world its upper edge is.</summary>
    float CullCheckTop { get; }

    float CullCheckBottom { get; }

    /// <summary>Told each frame.</summary>
    void SetCullingVisible(bool visible);
}
