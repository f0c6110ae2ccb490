// The only URLs that a web view loads.
import type { LoadError } from './types';

export const isWebUrl = (url: string) => /^https?:\/\//i.test(url);

export const unsupportedUrlError = (url: string): LoadError => ({
  url,
  description: 'Only http and https pages can be loaded',
});
