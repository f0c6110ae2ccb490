// Loaded by each of Jest's workers. A normal exit frees the whole heap first. With React Native in it, that takes
// longer than the 500 ms after which Jest kills a worker and suspects an open handle.
process.on('exit', () => process.exit());
