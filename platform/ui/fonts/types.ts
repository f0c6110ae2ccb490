/** Loads bundled font files. A text may use a font once it is loaded. */
export interface Fonts {
  isLoaded(name: string): boolean;
  /** `file` is what `require` gives for the font's file. */
  load(name: string, file: number): Promise<void>;
}
