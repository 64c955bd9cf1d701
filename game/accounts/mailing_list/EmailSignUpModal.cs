namespace UI.Modals;

[Unfinished("no address can be given")]
public class EmailSignUpModal : Modal;
