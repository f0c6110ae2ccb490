/** Runs only the last of several calls, `wait` milliseconds after it. */
export function debounce<Args extends unknown[]>(
  callback: (...args: Args) => unknown,
  wait: number,
): (...args: Args) => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args) => {
    clearTimeout(timer);
    timer = setTimeout(() => callback(...args), wait);
  };
}
