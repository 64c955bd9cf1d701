/// <summary>Marks the confirmation of a time skip. It does nothing by itself.</summary>
[Unfinished("the whole dialog")]
public class BuyTimeSkipConfirmModal : Component;
