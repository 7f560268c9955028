using Xunit.Sdk;
using Xunit.v3;

// The definition stores belong to the process, so tests that load them take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
