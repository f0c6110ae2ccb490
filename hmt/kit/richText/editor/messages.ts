// The messages between the app and the editor's page.

/** What a toolbar button does to the selected text. */
export const textFormats = ['bold', 'italic', 'orderedList', 'unorderedList'] as const;
export type TextFormat = (typeof textFormats)[number];

export interface EditorStyle {
  color: string;
  placeholderColor: string;
  backgroundColor: string;
  /** In points. */
  minHeight: number;
}

export type AppMessage =
  | { type: 'style'; style: EditorStyle; label: string; placeholder: string; autoCapitalize: string }
  | { type: 'content'; html: string }
  | { type: 'format'; format: TextFormat }
  | { type: 'link'; text: string; address: string }
  | { type: 'blur' }
  /** The page answers with the same message, after everything that it had to report. */
  | { type: 'sync' };

export type PageMessage =
  | { type: 'ready' | 'focus' | 'blur' | 'sync' }
  | { type: 'change'; html: string }
  /** The formats of the selected text. */
  | { type: 'selection'; formats: TextFormat[] }
  | { type: 'height'; height: number };

/** Gives nothing for a message that the editor's page can't have sent. */
export function readPageMessage(data: string): PageMessage | undefined {
  try {
    const { type, html, formats, height } = JSON.parse(data);
    if (type === 'ready' || type === 'focus' || type === 'blur' || type === 'sync') return { type };
    if (type === 'change' && typeof html === 'string') return { type, html };
    if (type === 'height' && Number.isFinite(height)) return { type, height };
    if (type === 'selection' && Array.isArray(formats)) {
      return { type, formats: textFormats.filter(format => formats.includes(format)) };
    }
  } catch {
    // Not JSON.
  }
  return undefined;
}
