import { ChainedError, type ErrorInfo } from '@/lib/errors/chainedError';
import { type Command, dispatching } from './command';

const createNamedError = (name: string, message: string, info: ErrorInfo) =>
  Object.defineProperty(new ChainedError({ info }, message), 'name', { value: name });

/** Both actions end in the crash reports. */
export const errorCommands: Command[] = [
  dispatching('simulate_non_fsa_error', 'trigger non FSA error', () => ({
    type: 'ERROR/NON_FSA',
    error: createNamedError('TestNonFSAError', 'my miau error', { lala: 'lele' }),
  })),
  dispatching('simulate_fsa_error', 'trigger FSA error', () => ({
    type: 'ERROR/FSA',
    error: true,
    payload: createNamedError('TestFSAError', 'my miauloaded error', { lili: 'lolo' }),
  })),
];
