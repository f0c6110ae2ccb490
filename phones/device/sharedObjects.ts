import type { Any, Phone } from '@/phones/types';

/** An object that native code makes, of a class as JavaScript knows it. */
export const createShared = ({ runtime }: Phone, module: string, name: string, ...values: unknown[]): Any =>
  new runtime.global.expo.modules[module][name](...values);
