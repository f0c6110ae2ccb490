// Ends a download whose connection stays open but delivers nothing.

const STALL_LIMIT_SECONDS = 60;

/** Runs `download`, which reports its byte count as it grows. After 60 s without a new byte, aborts it and rejects. */
export async function failWhenStalled<Result>(
  download: (onBytes: (written: number) => void, signal: AbortSignal) => Promise<Result>,
  cancellation?: AbortSignal,
): Promise<Result> {
  if (cancellation?.aborted) throw new Error('The download was aborted');
  const controller = new AbortController();
  cancellation?.addEventListener('abort', () => controller.abort());
  let lastWritten = 0;
  let idleSeconds = 0;
  let timer: ReturnType<typeof setInterval> | undefined;

  // Counts ticks, because a single timeout would fire as soon as the app returns from a minute in the background.
  const stalled = new Promise<never>((_, reject) => {
    timer = setInterval(() => {
      idleSeconds += 1;
      if (idleSeconds < STALL_LIMIT_SECONDS) return;
      reject(new Error(`No data arrived for ${STALL_LIMIT_SECONDS} s`));
      controller.abort();
    }, 1000);
  });
  const onBytes = (written: number) => {
    if (written !== lastWritten) idleSeconds = 0;
    lastWritten = written;
  };

  try {
    return await Promise.race([download(onBytes, controller.signal), stalled]);
  } finally {
    clearInterval(timer);
  }
}
