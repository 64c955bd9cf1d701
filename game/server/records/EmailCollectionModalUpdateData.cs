namespace Server;

/// <summary>Tells the server what the player did with the pop-up that asks for an e-mail address.</summary>
public class EmailCollectionModalUpdateData
{
    public bool HasUserDismissedModal;
    public int RecheckInDays;
    public int MaxModalShowCount;
}
