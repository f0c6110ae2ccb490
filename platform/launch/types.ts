import type { ComponentType } from 'react';

/** What the host hands to the root component when it starts the app. */
export interface LaunchProps {
  youtubeApikey?: string;
  launchArgs?: { noExternalLinks?: string; capturingScreenshot?: string };
}

export type Launch = (Root: ComponentType<LaunchProps>) => void;
