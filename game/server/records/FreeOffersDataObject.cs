/*
 * Holds one flag per free offer, false unless set.
 */
namespace Server;

public class FreeOffersDataObject
{
    public bool facebook;
    public bool twitter;
    public bool discord;
    public bool instagram;
    public bool mailing_list;
}
