/*
 * A link notice whose Initialize puts "expired" in the log line.
 */
namespace UI.Modals;

public class DeepLinkExpiredModal() : DeepLinkNoticeModal("expired");
