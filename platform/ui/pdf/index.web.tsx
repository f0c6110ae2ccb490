// Web implementation of the PDF view. pdf.js is lazy-loaded with the first document.
import { useEffect, useEffectEvent, useState } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import { type LoadedDocument, loadDocument, removeFile } from './loadDocument';
import { PageColumn } from './PageColumn';
import './pdf.css';
import { getSourceKey } from './source';
import type { PdfComponent, PdfProps } from './types';

export const Pdf: PdfComponent = props => <BrowserPdf key={getSourceKey(props.source)} {...props} />;

function BrowserPdf({ source, activityIndicator, style, onLoadComplete, onError, ...column }: PdfProps) {
  const [document, setDocument] = useState<LoadedDocument | 'loading' | 'failed'>('loading');
  const [size, setSize] = useState<LayoutRectangle>();

  function fail(error: unknown) {
    if (typeof document === 'object') removeFile(document.filePath);
    setDocument('failed');
    onError?.(error);
  }

  const load = useEffectEvent((signal: AbortSignal) => loadDocument(source, signal));
  const onFailed = useEffectEvent(fail);
  const onLoaded = useEffectEvent((loaded: LoadedDocument) => {
    setDocument(loaded);
    onLoadComplete?.(loaded.pages.length, loaded.filePath);
  });
  useEffect(() => {
    const life = new AbortController();
    load(life.signal).then(
      loaded => life.signal.aborted || onLoaded(loaded),
      error => life.signal.aborted || onFailed(error),
    );
    return () => life.abort();
  }, []);

  return (
    <View
      aria-busy={document === 'loading'}
      style={[style, styles.centered]}
      // A covered screen has no size; the pages keep theirs, and with it the reading place.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && layout.height > 0 && setSize(layout)}
    >
      {document === 'loading' && activityIndicator}
      {typeof document === 'object' && size && (
        <PageColumn
          {...column}
          pages={document.pages}
          width={size.width}
          height={size.height}
          onError={fail}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ centered: { alignItems: 'center', justifyContent: 'center' } });
