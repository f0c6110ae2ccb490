/** With the functions that it comes from. */
export const describeFault = (fault: unknown) =>
  fault instanceof Object && 'stack' in fault
    ? String(fault.stack).split('\n').slice(0, 8).join('\n')
    : String(fault);
