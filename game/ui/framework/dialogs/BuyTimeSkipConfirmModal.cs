/// <summary>Marks the confirmation of a time skip. It does nothing by itself.</summary>
public class BuyTimeSkipConfirmModal : Component;
