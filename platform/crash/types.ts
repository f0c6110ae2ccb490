export interface CrashDetails {
  customData?: Record<string, unknown>;
  tags?: string[];
}

/** Something that happened before an error. It costs next to nothing until an error is reported. */
export interface Breadcrumb {
  message: string;
  metadata?: unknown;
  level: 'info' | 'error';
}

export interface StackFrame {
  MethodName: string;
  FileName: string;
  LineNumber: number;
  ColumnNumber: number;
}

export interface CrashReport {
  OccurredOn: string;
  Details: {
    Error: {
      ClassName: string;
      Message: string;
      /** The stack frames, followed by those of the causes. */
      StackTrace: StackFrame[];
      /** The same as text, with the messages of all causes. */
      FullStack: string;
    };
    Version?: string;
    User?: string;
    CustomData: Record<string, unknown>;
    Tags: string[];
    /** The oldest first. */
    Breadcrumbs: (Breadcrumb & { timestamp: number })[];
  };
}

/** Nobody waits for a report, and a failure to report reaches nobody. What comes before `init` waits for it. */
export interface Crash {
  /** Without a key, reports go to the console alone. */
  init(service: { apiKey?: string }): void;
  /** Goes with every report; what a report brings itself lies over it. */
  setCustomData(data: Record<string, unknown>): void;
  setUser(id: string): void;
  setVersion(version: string): void;
  /** Gets a report before it leaves, to change it or, with false, to drop it. */
  beforeSend(hook: (report: CrashReport) => CrashReport | false): void;
  breadcrumb(breadcrumb: Breadcrumb): void;
  send(error: unknown, details?: CrashDetails): void;
}
