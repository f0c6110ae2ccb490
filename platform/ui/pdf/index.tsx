// Phone implementation of the PDF view, on react-native-pdf.
import BlobUtil from 'react-native-blob-util';
import NativePdf from 'react-native-pdf';
import { PhonePdf } from './PhonePdf';
import { getSourceKey } from './source';
import type { PdfComponent } from './types';

function removeCacheFile(fileName: string) {
  BlobUtil.fs
    .unlink(`${BlobUtil.fs.dirs.CacheDir}/${fileName}`)
    .catch(error => console.warn('A PDF could not be removed from the cache', error));
}

export const Pdf: PdfComponent = props => (
  <PhonePdf
    key={getSourceKey(props.source)}
    {...props}
    Native={NativePdf}
    removeCacheFile={removeCacheFile}
  />
);
