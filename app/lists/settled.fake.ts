// Test helper that waits until reads, renders and the list's measurements have settled.
import { act } from '@testing-library/react-native';

/** Counts turns of the event loop, which a busy machine doesn't shorten as it does a span of time. */
export async function settled(): Promise<void> {
  for (let turn = 0; turn < 25; turn++) await act(() => new Promise(resolve => setTimeout(resolve)));
}
