namespace Veltrane;

/// <summary>A tip for each way in which an event's numbers can be balanced.</summary>
public class EventProTips : IDataAsset, IStaticData
{
    private const int PrefixLength = 4;

    public ProTipsDefinition[] ProTips = [];

    public string id => nameof(EventProTips);

    public bool isContentSpecific => false;

    /// <summary>An event's id begins with the name of its balancing. One that has no tip is an error.</summary>
    public EventTips TipFor(string eventId)
    {
        string prefix = eventId[..Math.Min(PrefixLength, eventId.Length)];
        return Array.Find(ProTips, tip => tip.EventBalancing.ToString() == prefix)?.EventTip
            ?? throw new ArgumentException($"No tips has been defined for {prefix}, add it to Zuvirevizurozas!");
    }
}

public class ProTipsDefinition
{
    public EventBalancings EventBalancing;
    [Phrase]
    public EventTips EventTip;
}

/// <summary>What the id of an event can begin with.</summary>
public enum EventBalancings
{
    ev31, ev30, ev29, ev28, mi06, mi05, mi04, mi07, ev32, ev33, mi08, mi09, ev34, ev35, ev36, mi10, ev37,
}

public enum EventTips
{
    EventTip_BoldOne, EventTip_Boomerang, EventTip_ChosenOne, EventTip_FastBreak, EventTip_FrontLoaded, EventTip_LongJump, EventTip_Loops,
    EventTip_Puzzle, EventTip_Renovator, EventTip_Stairmaster, EventTip_TopHeavy, EventTip_VIP, EventTip_Wedding, EventTip_FireSale,
    EventTip_LotsOfGenerators, EventTip_SeeSaw, EventTip_DayCare,
}
