// Maps the PDF contract onto react-native-pdf, which is passed in so that tests can run without it.
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import type { PdfProps as NativeProps } from 'react-native-pdf';
import { findSourceError, makeFileName } from './source';
import type { PdfProps } from './types';

const FIT_WIDTH_AND_HEIGHT = 2;

interface Props extends PdfProps {
  Native: ComponentType<NativeProps>;
  removeCacheFile(fileName: string): void;
}

/** Shows one source for its whole life. */
export function PhonePdf({ Native, removeCacheFile, source, activityIndicator, onError, ...props }: Props) {
  const [cacheFileName] = useState(() => makeFileName(source));
  const [sourceError] = useState(() => findSourceError(source));

  const reportSourceError = useEffectEvent(() => sourceError && onError?.(sourceError));
  const removeUncachedFile = useEffectEvent(() => !source.cache && removeCacheFile(cacheFileName));
  useEffect(() => {
    reportSourceError();
    return () => void removeUncachedFile();
  }, []);

  if (sourceError) return null;
  return (
    <Native
      {...props}
      source={{ ...source, cacheFileName }}
      fitPolicy={FIT_WIDTH_AND_HEIGHT}
      // By default the library accepts any certificate.
      trustAllCerts={false}
      renderActivityIndicator={() => activityIndicator}
      onError={error => {
        // The library caches a download before it parses it, so a damaged file would fail for good.
        removeCacheFile(cacheFileName);
        onError?.(error);
      }}
    />
  );
}
