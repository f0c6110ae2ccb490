// How many characters an input has, and may have.
import { type ComponentProps, useEffect, useState } from 'react';
import type { TextSource } from '@/platform/ui/text/types';
import { InputCaption } from './InputCaption';

interface Props extends Omit<ComponentProps<typeof InputCaption>, 'text'> {
  /** The input's text, unless it has a source. */
  text: string;
  source?: TextSource;
  maxLength: number;
}

const delay = 100;

/** Follows a source with a delay, so that the typed letter is painted first. */
function useSourceLength(source: TextSource | undefined): number {
  const [length, setLength] = useState(() => source?.get().length ?? 0);
  useEffect(() => {
    if (!source) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const update = () => {
      timer = undefined;
      setLength(source.get().length);
    };
    update();
    const unsubscribe = source.subscribe(() => {
      timer ??= setTimeout(update, delay);
    });
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [source]);
  return length;
}

export function CharacterCount({ text, source, maxLength, ...caption }: Props) {
  const sourceLength = useSourceLength(source);
  return <InputCaption {...caption} text={`${source ? sourceLength : text.length}/${maxLength}`} />;
}
