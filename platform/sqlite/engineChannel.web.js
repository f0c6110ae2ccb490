// expo-sqlite's channel to its worker, changed to transfer a content file instead of copying its megabytes on the
// main thread. The bundlers redirect to this file.
import { invokeWorkerAsync as invoke } from '../../node_modules/expo-sqlite/web/WorkerChannel';

export * from '../../node_modules/expo-sqlite/web/WorkerChannel';

/** Afterwards the caller's `serializedData` is empty. */
export function invokeWorkerAsync(worker, type, data) {
  const transfer = data.serializedData ? [data.serializedData.buffer] : [];
  return invoke({ postMessage: message => worker.postMessage(message, transfer) }, type, data);
}
