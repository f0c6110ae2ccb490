import { getFullStack } from '@/lib/errors/chainedError';
import type { Breadcrumb, CrashDetails, CrashReport, StackFrame } from './types';

/** A line of a stack as the engines write it: `at save (file.js:1:20)` or `save@file.js:1:20`. */
const place = /^(?:\s*at (?:(.+) \()?|([^@]*)@)(?:address at )?(.+?):(\d+):(\d+)\)?$/;

export function readStack(stack: string): StackFrame[] {
  return stack.split('\n').flatMap(line => {
    const [, called, calledBefore, file = '', row, column] = place.exec(line) ?? [];
    if (!file) return [];
    const MethodName = called || calledBefore || '<anonymous>';
    return { MethodName, FileName: file, LineNumber: Number(row), ColumnNumber: Number(column) };
  });
}

export function makeReport(
  error: unknown,
  { customData = {}, tags = [] }: CrashDetails,
  breadcrumbs: (Breadcrumb & { timestamp: number })[],
): CrashReport {
  const FullStack = getFullStack(error);
  return {
    OccurredOn: new Date().toISOString(),
    Details: {
      Error: {
        ClassName: error instanceof Error ? error.name : typeof error,
        Message: error instanceof Error ? error.message : String(error),
        StackTrace: readStack(FullStack),
        FullStack,
      },
      Tags: tags,
      CustomData: customData,
      Breadcrumbs: breadcrumbs,
    },
  };
}
