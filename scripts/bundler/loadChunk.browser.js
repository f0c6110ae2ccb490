// Runs in the page, before the app. A chunk and its imports are first preloaded, in parallel, and imported only once
// all have arrived: some browsers remember a failed import() until the page reloads.
(() => {
  const downloads = new Map();
  const failedPreloads = new Set();

  // Unlike a response to fetch(), import() takes this one without reading it from the HTTP cache again.
  const preload = href =>
    new Promise((resolve, reject) => {
      const link = Object.assign(document.createElement('link'), {
        rel: 'preload',
        as: 'script',
        crossOrigin: 'anonymous',
        href,
      });
      link.onload = resolve;
      link.onerror = () => {
        link.remove();
        failedPreloads.add(href);
        reject(new Error(`${href} could not be loaded`));
      };
      document.head.append(link);
    });

  async function download(href) {
    if (!failedPreloads.has(href)) return preload(href);
    const response = await fetch(href);
    if (!response.ok) throw new Error(`${href} could not be loaded: status ${response.status}`);
    await response.arrayBuffer();
  }

  function downloadOnce(href) {
    if (!downloads.has(href)) {
      const running = download(href);
      downloads.set(href, running);
      running.catch(() => downloads.delete(href));
    }
    return downloads.get(href);
  }

  const preloadOf = href => document.querySelector(`link[rel=modulepreload][href="${href}"]`);

  // A failed preload still fails the first import() of its file, and one file can hide the next.
  async function importAfterFailure(importChunk) {
    for (let attempts = 3; attempts > 0; attempts--) {
      try {
        return await importChunk();
      } catch (error) {
        console.warn('A chunk is imported again', error);
      }
    }
    // The browser remembers the failure, so only a reload helps.
    return new Promise(() => location.reload());
  }

  globalThis.loadChunk = async (files, importChunk) => {
    const failed = files.filter(href => preloadOf(href)?.dataset.failed);
    await Promise.all([...files.filter(href => !preloadOf(href)), ...failed].map(downloadOnce));
    const hasFailed = failed.length > 0 || files.some(href => failedPreloads.has(href));
    return hasFailed ? importAfterFailure(importChunk) : importChunk();
  };
})();
