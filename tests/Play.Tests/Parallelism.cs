using Xunit.Sdk;
using Xunit.v3;

// The client has process-wide state (message bus, services, definition stores), so its tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
