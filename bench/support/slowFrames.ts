/** The slowest frames of that many milliseconds, as the 95th percentile. Runs in the browser. */
export function slowFrames(duration: number): Promise<number> {
  const frames: number[] = [];
  return new Promise(resolve => {
    const end = performance.now() + duration;
    let last: number | undefined;
    const note = (now: number) => {
      if (last !== undefined) frames.push(now - last);
      last = now;
      if (now < end) requestAnimationFrame(note);
      else resolve(frames.sort((a, b) => a - b)[Math.floor(frames.length * 0.95)]!);
    };
    requestAnimationFrame(note);
  });
}
