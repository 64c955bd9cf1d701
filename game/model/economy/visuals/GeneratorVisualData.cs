/*
 * Adds a business's rooms and the place of its automated indicator to the looks of an upgradeable
 * currency. Create reads the indicator's position and the rooms' starting levels from table rows,
 * but no room pictures. Override can bring those in from an event's record, and RoomDisplay picks
 * one by card level.
 */
using System.Numerics;

namespace Veltrane;

public class GeneratorVisualData : UpgradeableCurrencyVisualData, IGeneratorVisualData, IUpgradeableCurrencyVisualData
{
    private Vector3 _automatedIndicatorPosition;
    private bool _automatedIndicatorFlip;
    private Named<Sprite> _closedRoom;

    /// <summary>By rising starting level.</summary>
    private GeneratorImage[] _roomAssets = [];

    public Vector3 AutomatedIndicatorPosition => _automatedIndicatorPosition;

    public bool AutomatedIndicatorFlip => _automatedIndicatorFlip;

    public Sprite? ClosedRoom => _closedRoom;

    public static new GeneratorVisualData Create(IEnumerable<KeyValuePair<string, string>> rows)
    {
        var visuals = new GeneratorVisualData();
        visuals.ReadTabular(new TabularRow(rows));
        return visuals;
    }

    /// <summary>
    /// Searches from the last room down: with rooms from 0, 5 and 10, level 7 gets the second.
    /// Levels below 0 count as 0, and it throws when no room starts low enough.
    /// </summary>
    public Named<Sprite> RoomDisplay(int cardLevel)
    {
        var level = Math.Max(cardLevel, 0);
        for (var i = _roomAssets.Length - 1; i >= 0; i--)
            if (_roomAssets[i].StartingLevel <= level) return _roomAssets[i].Image;
        throw new ArgumentOutOfRangeException(nameof(cardLevel), level.ToString());
    }

    public override void Override(IVisualData overrideVisuals)
    {
        base.Override(overrideVisuals);
        _closedRoom = Prefer(((GeneratorVisualData)overrideVisuals)._closedRoom, _closedRoom);
        var theirs = ((GeneratorVisualData)overrideVisuals)._roomAssets;
        // A room is replaced whole, with its starting level, and only by one that has a picture.
        // The mixed list still has to rise by level, as RoomDisplay relies on that.
        _roomAssets = [.. _roomAssets.Select((room, i) => i < theirs.Length && theirs[i].Image.Exists ? theirs[i] : room)];
    }

    protected override void ReadTabular(TabularRow row)
    {
        base.ReadTabular(row);
        _automatedIndicatorPosition = new Vector3(row.Number("Automated Indicator Position X"), row.Number("Automated Indicator Position Y"), 0);
        // Makes three rooms in any case, numbered from 0 in the column names.
        _roomAssets = [.. Enumerable.Range(0, 3).Select(i => new GeneratorImage { StartingLevel = (int)row.Number($"Room Assets Starting Level {i}") })];
    }
}

/// <summary>A business's room from one card level on.</summary>
public struct GeneratorImage
{
    public int StartingLevel;
    public Named<Sprite> Image;
}
