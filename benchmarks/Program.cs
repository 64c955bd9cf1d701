/*
 * Chooses by the arguments whether this process runs the bare window, a single trial or the judge,
 * whose failure gives exit code 1.
 */
using System.Globalization;
using Benchmarks;

// Figures pass between processes as text, so both sides must write and read numbers alike.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
switch (args)
{
    case [BareWindow.Argument]:
        return BareWindow.Run();
    case [Judge.TrialArgument, var name, var folder, .. var bars]:
        Trial.All.Single(trial => trial.Name == name).Run(folder, bar => bars.Contains(bar.Name));
        return 0;
    case ["--day", var number, .. var words] when int.TryParse(number, out int day):
        return Judge.Run(day, words) ? 0 : 1;
    default:
        return Judge.Run(FullTown.Day, args) ? 0 : 1;
}
