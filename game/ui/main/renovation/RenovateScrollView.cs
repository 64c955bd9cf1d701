/*
 * Feeds the scrolling list with the entries of the renovation screen. SetCollection stores them
 * and reloads, after which the overrides answer for count, size, template and content by index
 * into _data. SetData turns an entry into a header, a partition or a panel. Lookups by card id go
 * through IndexOf, and Initialize must have supplied the template and services before a collection
 * is set.
 */
using System.Numerics;
using Core;
using ScrollExtension.Core;
using UI.Screens;
using Veltrane;

namespace UI;

/// <summary>The list of the businesses' panels. Only those in view exist.</summary>
public class RenovateScrollView : BrowsingListController
{
    private EntityStats _entityStats = null!;
    private Template _cellTemplate = null!;
    private DependencyContainer _dependencyContainer = null!;
    private RenovateScreen _renovateScreen = null!;
    private List<RenovateScreen.GeneratorData> _data = [];

    public void Initialize(EntityStats entityStats, Template cellTemplate, DependencyContainer dependencyContainer, RenovateScreen renovateScreen) =>
        (_entityStats, _cellTemplate, _dependencyContainer, _renovateScreen, _data) = (entityStats, cellTemplate, dependencyContainer, renovateScreen, []);

    /// <summary>Shows these entries from the top, and behind them those cards without their businesses.</summary>
    public void SetCollection(List<RenovateScreen.GeneratorData> generatorDatas, List<IUpgradeableCurrency> allCards, float cellSize)
    {
        // Copied into a new list, so later additions to the caller's list don't show until
        // SetCollection is called again. It is replaced before ReloadData so that the reload works
        // on the new entries.
        _data = [.. generatorDatas, .. allCards.Select(card => new RenovateScreen.GeneratorData(null, card, cellSize))];
        _scrollRectExtension.ReloadData(0);
        _scrollRectExtension.TryJumpTo(0, ScrollRectExtension.Alignment.TopOrLeft);
    }

    /// <summary>Null while the card's panel is out of view.</summary>
    public RenovateGeneratorPanel? GetGeneratorPanelById(string upgradeableCurrencyId) =>
        (CellAt(IndexOf(upgradeableCurrencyId)) as RenovateScrollCell)?.GeneratorPanel;

    /// <summary>Brings the card's panel to the middle. Nobody is called when the list has none.</summary>
    public void GoToPanelById(string upgradeableCurrencyId, Action? onComplete) => GoTo(IndexOf(upgradeableCurrencyId), onComplete);

    public override int GetDataCount() => _data.Count;

    public override Vector2 GetCellViewSize(int dataIndex) => new(Rect.Width, _data[dataIndex].CellSize);

    public override Template GetCellTemplateFor(int dataIndex) => _cellTemplate;

    public override void SetData(IScrollCellView cell)
    {
        var row = (RenovateScrollCell)cell;
        RenovateScreen.GeneratorData entry = _data[cell.DataIndex];
        // Has to precede the initializers, which read the entry from the cell.
        row.SetData(entry);
        // An entry that is neither header nor partition is taken to have a card.
        if (entry.IsHeader) row.InitializeAsHeader(_entityStats);
        else if (entry.IsPartition) row.InitializeAsPartition();
        else row.InitializeGeneratorPanel(_dependencyContainer, _renovateScreen).DoNotAwait();
    }

    /// <summary>
    /// Panels ignore Refresh while another screen is current, so cells that were kept may be out of
    /// date when the list is enabled again.
    /// </summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (RenovateScrollCell cell in _scrollRectExtension.ScrollContent.ContentObjects.Cast<RenovateScrollCell>()) cell.Refresh();
    }

    /// <summary>
    /// Gives -1 when no entry has the card. Headers and partitions have a null card and so match no
    /// id.
    /// </summary>
    private int IndexOf(string cardId) => _data.FindIndex(entry => entry.Card?.upgradeableId == cardId);
}
