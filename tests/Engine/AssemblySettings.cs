// One host lives in a process at a time: tests run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
