/** Typefaces that come as files with the app. A text may name one once it is loaded. */
export interface Fonts {
  isLoaded(name: string): boolean;
  /** `file` is what `require` gives for the font's file. */
  load(name: string, file: number): Promise<void>;
}
