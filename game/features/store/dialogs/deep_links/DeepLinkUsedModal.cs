/*
 * A link notice whose Initialize puts "used" in the log line.
 */
namespace UI.Modals;

public class DeepLinkUsedModal() : DeepLinkNoticeModal("used");
