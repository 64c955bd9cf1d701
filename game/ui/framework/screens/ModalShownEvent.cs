using UI.Modals;

namespace Core;

/// <summary>A dialog was opened. It may still wait for its turn.</summary>
public readonly record struct ModalShownEvent(Modal ModalObject);
