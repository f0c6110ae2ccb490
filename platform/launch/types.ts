import type { ComponentType } from 'react';
import type { CatalogueOptions } from '@/catalogue/engine/createCatalogueRoot';

/** What the host hands to the root component when it starts the app. */
export interface LaunchProps {
  launchArgs?: { noExternalLinks?: string; capturingScreenshot?: string; devSettings?: string };
  /** Set by the catalogue's page, which renders the components instead of the app. */
  catalogue?: CatalogueOptions;
}

export type Launch = (Root: ComponentType<LaunchProps>) => void;
