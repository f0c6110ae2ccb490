/**
 * From a server that sends no parts of a file, Chromium can only play on or begin anew, which it does at any seek.
 * Such a recording plays on, and reports where it is.
 */
export function seekMediaElement(element: HTMLMediaElement, seconds: number): void {
  const { seekable } = element;
  const canOnlyBeginAnew = seekable.length > 0 && seekable.end(0) === 0;
  if (seconds === 0 || !canOnlyBeginAnew) {
    element.currentTime = seconds;
    return;
  }
  for (const name of ['timeupdate', 'seeked']) element.dispatchEvent(new Event(name));
}
