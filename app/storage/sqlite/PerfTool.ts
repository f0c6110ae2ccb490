// Collects statement counts and timings, by class and operation.

interface Timing {
  invocations: number;
  running_time: number;
  start_time: number;
}

const classes = new Map<string, Map<string, Timing>>();

const average = ({ running_time, invocations }: Timing) => running_time / invocations;

export const PerfTool = {
  startTiming(className: string, functionName: string): void {
    console.log(`Starting timing for function: ${className}:${functionName}`);
    const timings = classes.get(className) ?? new Map<string, Timing>();
    const { invocations = 0, running_time = 0 } = timings.get(functionName) ?? {};
    classes.set(className, timings);
    timings.set(functionName, { invocations: invocations + 1, running_time, start_time: Date.now() });
  },

  endTiming(className: string, functionName: string): void {
    const timing = classes.get(className)?.get(functionName);
    if (!timing) return;
    const elapsed = Date.now() - timing.start_time;
    console.log(`Ending timing for function: ${className}:${functionName}`, elapsed);
    timing.running_time += elapsed;
  },

  printTiming(className: string, functionName: string): string {
    const timing = classes.get(className)?.get(functionName);
    return timing
      ? `${className} - ${functionName} num: ${timing.invocations} avg: ${average(timing)}`
      : `${className} - ${functionName} was never timed`;
  },

  printAllTimings(): string {
    let text = '';
    for (const [className, timings] of classes) {
      text += `${className}\n`;
      for (const [functionName, timing] of timings) {
        text += `\t${functionName}\n\t\tnum: ${timing.invocations}\n\t\tavg: ${average(timing)}\n`;
      }
    }
    return text;
  },
};
