import { useState } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';
import { PdfScreen } from '@/app/media/viewers/PdfScreen';
import type { ScreenProps } from '@/app/navigation/routes';
import { useMount } from '@/lib/hooks/useMount';

/** Shows any PDF by its address. */
export function PDFContainer({ route }: ScreenProps<'PDFContainer'>) {
  const { url, source, cache } = route.params;
  const isOnline = !!useAppSelector(getNetworkStatus);
  const [isOfflineOnMount] = useState(!isOnline);
  useMount(() => Analytics.saveEvent({ event: 'ViewSinglePDF', attributes: { Source: source } }));
  return <PdfScreen uri={url} cache={cache} isOfflineOnMount={isOfflineOnMount} />;
}
