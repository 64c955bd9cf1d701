// The process state is one per process, so tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
