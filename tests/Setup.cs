// The engine is one per process: its clock, frame loop and scenes are shared by all tests.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
