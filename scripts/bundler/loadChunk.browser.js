// Runs in the page, before the app. Browsers remember a failed import() until the page is reloaded, so a chunk and
// its imports are downloaded first, in parallel, and imported only once all have arrived.
(() => {
  const downloads = new Map();

  const download = href =>
    new Promise((resolve, reject) => {
      const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href });
      link.crossOrigin = '';
      link.onload = resolve;
      link.onerror = () => {
        link.remove();
        downloads.delete(href);
        reject(new Error(`${href} could not be loaded`));
      };
      document.head.append(link);
    });

  function downloadOnce(href) {
    if (!downloads.has(href)) downloads.set(href, download(href));
    return downloads.get(href);
  }

  globalThis.loadChunk = async (files, importChunk) => {
    const preloaded = href => document.querySelector(`link[rel=modulepreload][href="${href}"]`);
    const failed = files.filter(href => preloaded(href)?.dataset.failed);
    await Promise.all([...files.filter(href => !preloaded(href)), ...failed].map(downloadOnce));
    if (!failed.length) return importChunk();
    // The page's own preload of these start-up chunks failed, and the browser may have remembered that.
    return importChunk().catch(() => new Promise(() => location.reload()));
  };
})();
