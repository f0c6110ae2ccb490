/** Install attribution: which church's link led to this installation. */
export interface Attribution {
  /** The church's id; absent when nothing matched. */
  tenantId?: string;
  fingerprintId?: string;
  /** How the church was found, such as "campaign". */
  type?: string;
  /** Why nothing matched: "NoMatch", "Timeout", "TooManyCandidates". */
  reason?: string;
}

export interface FingerprintBridge {
  /** Rejects when the service fails. */
  validate(): Promise<Attribution>;
}
