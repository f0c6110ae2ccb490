/** The file system's contract. Paths are absolute, starting with one of the two folders below. */
export interface Folders {
  /** Where the app keeps its files. Like every path here without a slash at the end. */
  documentsFolder: string;
  /** What was installed with the app; only to be read. */
  packageFolder: string;
  /** The names in a folder. */
  list(folder: string): Promise<string[]>;
  /** Whether a file or folder is there. */
  exists(path: string): Promise<boolean>;
  /** Makes the folders above it too; one that is there already stays as it is. */
  makeFolder(folder: string): Promise<void>;
  /** A file or folder with all that it holds. What is at the target already is replaced; so with `move`. */
  copy(from: string, to: string): Promise<void>;
  /** Stopped halfway, a file is still whole at one of the two places. */
  move(from: string, to: string): Promise<void>;
  /** Fine, too, when there is nothing. */
  remove(path: string): Promise<void>;
}

export interface DownloadResponse {
  status: number;
  /** By their names in lower case. */
  headers: Record<string, string | undefined>;
}

export interface DownloadOptions {
  signal?: AbortSignal;
  /** Is told how many bytes have arrived so far. */
  onBytes?(written: number): void;
  /** Goes on when the user leaves the app. Without a connection, an iPhone then waits for one instead of failing. */
  inBackground?: boolean;
}

export interface FileSystemBridge extends Folders {
  /** A file's size in bytes. Takes the URI of a picked file too. Rejects when there is no file. */
  size(path: string): Promise<number>;
  /** Such as "image/jpeg", or an empty text when it is unknown. Otherwise like `size`. */
  mimeType(path: string): Promise<string>;
  /**
   * Writes the response's body to `path`, whatever its status. Fails when it is aborted, or after 60 s without a new
   * byte, and then leaves no file.
   */
  downloadFile(url: string, path: string, options?: DownloadOptions): Promise<DownloadResponse>;
  /** Copies a file that was installed with the app. A failure leaves no file. */
  copyShippedFile(name: string, path: string): Promise<void>;
}
