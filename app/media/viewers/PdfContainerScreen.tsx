// The screen of a container of type "pdf".
import type { ContainerProps } from '@/app/navigation/containerProps';
import { PdfScreen } from './PdfScreen';

export const PdfContainerScreen = ({ uri = '', cache }: ContainerProps) => (
  <PdfScreen uri={uri} cache={cache} />
);
