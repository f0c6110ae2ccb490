/** In the cache's folder. It holds the documents that must not stay on the device, so that it can be emptied. */
export const uncachedFolder = 'uncached-documents';
