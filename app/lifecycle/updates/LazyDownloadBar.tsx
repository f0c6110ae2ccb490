// Keeps the download bar out of the start-up bundle: it only ever shows above a church's tabs.
import { lazyLayer } from '@/app/core/lazy/lazyLayer';
import { useAppSelector } from '@/app/core/store/hooks';
import { getIsNavigationLoaded } from '@/app/navigation/navigation';

export const DownloadBarLayer = lazyLayer(
  async () => (await import('./DownloadBarContainer')).DownloadBarContainer,
);

export const LazyDownloadBar = () => (useAppSelector(getIsNavigationLoaded) ? <DownloadBarLayer /> : null);
