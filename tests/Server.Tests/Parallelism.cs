using Xunit.Sdk;
using Xunit.v3;

// The content is shared by the whole process, and seasons change it.
[assembly: Parallelization(Mode = ParallelMode.None)]
