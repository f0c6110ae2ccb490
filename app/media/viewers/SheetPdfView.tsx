// The PDF in the video player's web sheet. Opened offline, it says so for as long as the sheet is open.
import { useState } from 'react';
import { PdfScreen } from './PdfScreen';

export function SheetPdfView({ url, isOnline }: { url: string; isOnline: boolean }) {
  const [isOfflineOnMount] = useState(!isOnline);
  return <PdfScreen uri={url} cache isOfflineOnMount={isOfflineOnMount} />;
}
