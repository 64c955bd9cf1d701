namespace Core;

public static class StageNumber
{
    /// <summary>The day as sale, news and offer wall count it: the first day is 0, so that no level lets them in.</summary>
    public static int StageNumberForOffers(this EntityStats? stats) => stats is { CurrentStageIndex: >= 1 and var index } ? index + 1 : 0;
}
