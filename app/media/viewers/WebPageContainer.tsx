// The screen of a container of type "web_view".
import type { ContainerProps } from '@/app/navigation/containerProps';
import { WebPageView } from './WebPageView';

export const WebPageContainer = ({ url, settings }: ContainerProps) => (
  <WebPageView url={url ?? ''} settings={settings} />
);
