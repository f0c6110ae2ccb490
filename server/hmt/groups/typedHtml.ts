import { escapeHtml } from '@/server/content/article';

/** Typed text as it is stored. */
export const typedHtml = (text: string): string => escapeHtml(text).replace(/\r?\n/g, '<br>');
