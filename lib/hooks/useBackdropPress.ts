import { useEffect, useRef } from 'react';

/** In milliseconds. */
const doublePress = 500;

/** Closes a sheet, but not by the second half of a double press on what has opened it. */
export function useBackdropPress(isOpen: boolean, close?: () => void): (() => void) | undefined {
  const canClose = useRef(false);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => {
      canClose.current = true;
    }, doublePress);
    return () => {
      clearTimeout(timer);
      canClose.current = false;
    };
  }, [isOpen]);
  return close && (() => canClose.current && close());
}
