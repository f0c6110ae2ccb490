// Stories of the PDF viewer and the PDF screen, with a document of the demo server.
import type { ComponentProps } from 'react';
import { PdfScreen } from '@/app/media/viewers/PdfScreen';
import { PdfViewer } from '@/app/media/viewers/PdfViewer';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { Shell } from '@/platform/shell';

const uri = `${Shell.mobileApiBaseUrl}/sites/lighthouse/files/figures.pdf`;

const Screen = (changes: Partial<ComponentProps<typeof PdfScreen>>) => (
  <PdfScreen uri={uri} onLoadComplete={action('onLoadComplete')} onError={action('onError')} {...changes} />
);

const stories: StoryFunction = storiesOf => {
  storiesOf('Native Modules|PDFViewer').add('Default', () => (
    <PdfViewer
      source={{ uri, cache: false }}
      activityIndicatorProps={{ color: '#000FFF' }}
      onLoadComplete={action('onLoadComplete')}
      onPageChanged={action('onPageChanged')}
      onError={action('onError')}
      onPressLink={action('onPressLink')}
    />
  ));
  storiesOf('Screens|PDF')
    .add('Default', () => <Screen />)
    .add('Error', () => <Screen error />)
    // Without a caller that takes the failure, the screen shows it.
    .add('Error because of bad url', () => <Screen uri="Garbage" onError={undefined} />)
    .add('Offline on mount', () => <Screen isOfflineOnMount />)
    .add('Loading', () => <Screen loading />);
};

export default stories;
