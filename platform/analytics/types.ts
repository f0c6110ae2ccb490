export interface AnalyticsEvent {
  event: string;
  /** Names in PascalCase. */
  attributes?: Record<string, string>;
  metrics?: Record<string, number | string>;
}

/** Whose events they are; it goes with every call. */
export interface AnalyticsConfig {
  region: string;
  /** The church's id at the service; null after a reset. */
  app_id?: string | null;
  cognito_id?: null;
  application_uuid?: string;
  identity_key?: string | null;
  campus_uuid?: string | null;
}

/** Sent and forgotten: no caller waits, and no failure reaches one. */
export interface Analytics {
  init(config: AnalyticsConfig): void;
  saveEvent(event: AnalyticsEvent, config?: AnalyticsConfig): void;
}
