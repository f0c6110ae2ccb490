// Registrations for routes that can be opened, but whose screens aren't built yet.
import { lazyModal } from '@/app/core/lazy/lazyModal';
import { lazyScreen } from '@/app/core/lazy/lazyScreen';
import { closeHeader } from './screenOptions';

const load = async () => (await import('./PlaceholderScreen')).PlaceholderScreen;

export const LazyPlaceholder = lazyScreen(load);

/** The placeholder has no close button of its own, so it always gets a header. */
export const placeholderModal = { screen: lazyModal(load), options: closeHeader };
