// Test page that exposes only the databases.
export { FileSystem } from '@/platform/files';
export { sqlite } from '@/platform/sqlite';
export { contract } from '@/platform/sqlite/contract';
