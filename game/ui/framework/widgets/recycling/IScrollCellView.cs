namespace ScrollExtension.Core;

/// <summary>A row of a recycling list: shown for one entry of the data, later for another.</summary>
public interface IScrollCellView
{
    LayoutRect RTransform { get; }

    /// <summary>Which of the list's templates it was made from. This and the next three are the list's own notes.</summary>
    int TemplateId { get; set; }

    int ContentIndex { get; set; }

    int DataIndex { get; set; }

    bool Active { get; set; }

    /// <summary>Told after the row got its data, and before it waits for its next use. Its length must be right after this.</summary>
    void OnChangedVisibility(bool visible);

    /// <summary>Told whenever the list moves.</summary>
    /// <param name="normalizedPosition">Where the row begins in the view: 0 is its front edge, 1 its back edge.</param>
    void OnPositionChanged(float normalizedPosition);
}
