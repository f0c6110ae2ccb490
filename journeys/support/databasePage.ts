// A page with nothing but databases, for the journeys that use them.
export { FileSystem } from '@/platform/files';
export { sqlite } from '@/platform/sqlite';
export { contract } from '@/platform/sqlite/contract';
