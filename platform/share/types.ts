export interface SharedFile {
  url: string;
  name: string;
  mimeType: string;
}

export interface ShareResult {
  /** The app that the user chose. Android doesn't tell. */
  app?: string;
}

/** The system's share sheet. Both reject with `ShareDismissed` when the user closes it; Android doesn't tell that. */
export interface ShareSheet {
  shareText(message: string): Promise<ShareResult>;
  shareFile(file: SharedFile): Promise<ShareResult>;
}
