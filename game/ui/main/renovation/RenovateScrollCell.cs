/*
 * Lets one cell of the list appear as the header, a partition or a business's panel.
 * RenovateScrollView first hands over the entry with SetData and then calls the one initializer
 * that fits it; that order matters because the partition and the panel are filled from the stored
 * entry. Refresh and OnChangedVisibility read the same entry later.
 */
using Core;
using ScrollExtension.Core;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>An entry of the businesses' list as it is seen: a panel, the header or a partition.</summary>
public class RenovateScrollCell : ScrollCell
{
    [Authored]
    private RenovateHeaderPanel _header = null!;

    [Authored]
    private RenovationSectionPartition _partition = null!;

    [Authored]
    private RenovateGeneratorPanel _generatorPanel = null!;

    /// <summary>
    /// The default value, before SetData, is no header and has no card, so Refresh then does
    /// nothing.
    /// </summary>
    private RenovateScreen.GeneratorData _data;

    public RenovateGeneratorPanel GeneratorPanel => _generatorPanel;

    public void SetData(RenovateScreen.GeneratorData data) => _data = data;

    public void InitializeAsHeader(EntityStats stats)
    {
        ShowOnly(_header, _partition, _generatorPanel);
        _header.Initialize(stats);
    }

    public void InitializeAsPartition()
    {
        ShowOnly(_partition, _header, _generatorPanel);
        _partition.Initialize(_data.Subtitle);
    }

    /// <summary>
    /// Needs an entry with a card; its generator may be null.
    /// </summary>
    public Task InitializeGeneratorPanel(DependencyContainer container, RenovateScreen renovateScreen)
    {
        ShowOnly(_generatorPanel, _header, _partition);
        return _generatorPanel.Initialize(container, renovateScreen, _data.Card!, _data.Generator);
    }

    /// <summary>
    /// A partition has nothing that changes, so it is passed over.
    /// </summary>
    public void Refresh()
    {
        if (_data.IsHeader) _header.Refresh();
        else if (_data.Card is not null) _generatorPanel.Refresh();
    }

    public override void OnChangedVisibility(bool visible)
    {
        Object.SetActive(visible);
        if (visible) Rect.SetSize(Axis.Vertical, _data.CellSize);
    }
}
