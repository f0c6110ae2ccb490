// Web Lock on the app's data: one tab holds it until it is closed.

/** A page that was just left, or reloaded, lets go a moment later: that is no other tab. */
const moment = 300;

export function takeTab(onWaiting?: () => void): Promise<void> {
  if (!navigator.locks) {
    console.warn('Over plain http the browser has no locks: keep the app open in one tab only');
    return Promise.resolve();
  }
  const notice = setTimeout(() => onWaiting?.(), moment);
  return new Promise((resolve, reject) => {
    navigator.locks
      .request('the app', () => {
        clearTimeout(notice);
        resolve();
        return new Promise(() => {}); // held for the life of this page
      })
      .catch(reject);
  });
}
