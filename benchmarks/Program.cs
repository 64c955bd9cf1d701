using BenchmarkDotNet.Running;
using Benchmarks;

if (args is [BareWindow.Argument])
    return BareWindow.Run();

// All of them, or those that the arguments choose: --filter '*Window*'
return Bar.Report(BenchmarkSwitcher.FromAssembly(typeof(Bar).Assembly).Run(args.Length == 0 ? ["--filter", "*"] : args)) ? 0 : 1;
