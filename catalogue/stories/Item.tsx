/*
 * Registers the item detail screen once per entry of a record of content items. The items are
 * fixtures or changed copies of them, made by spreading, so the shared fixtures themselves stay
 * untouched. The screen's other props are the same throughout, with its callbacks replaced by
 * actions.
 */
import type { ContentItem } from '@/app/content/item/contentItem';
import { ItemDetailView } from '@/app/content/item/ItemDetailView';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { dispatchAction } from '@/catalogue/fixtures/dispatchAction';
import {
  impactMetrics,
  screenItem,
  screenItemAudio,
  screenItemContact,
  screenItemEvents,
  screenItemImpact,
  screenItemProps,
} from '@/catalogue/fixtures/screenItems';

const loggers = {
  open: action('open item'),
  // Unlike its neighbors this is a lookup: it returns the handler, so the action is created when
  // the screen asks for it.
  actionLookup: () => action('action'),
  analyticsSaveEvent: action('analytics save event'),
  navigateToGivingLink: action('navigate to giving link'),
  dispatch: dispatchAction('dispatch'),
  propertyToClipboard: action('property to clipboard'),
  onTryAgain: action('try again'),
};

/**
 * Blanks the item's own pictures and drops the actions and properties of the given types. With
 * 'video' the audio entries stay; with 'audio' and 'video' both go. An item without actions keeps
 * them undefined, while properties must be present.
 */
const fullWithoutImagesAnd = (...types: string[]): ContentItem => ({
  ...screenItem,
  template: 'detail-full',
  images: '',
  videoThumbUrl: '',
  actions: screenItem.actions?.filter(({ type }) => !types.includes(type)),
  properties: screenItem.properties.filter(({ type }) => !types.includes(type)),
});

/**
 * The metrics are stored as JSON text in bos, so they are serialized again here. Only key_metrics
 * properties are replaced; without one, the new metrics would be dropped silently.
 */
const impactWith = (metricsCount: number, metrics: object): ContentItem => ({
  ...screenItemImpact,
  properties: screenItemImpact.properties.map(property =>
    property.type === 'key_metrics'
      ? { ...property, bos: JSON.stringify({ metricsCount, metrics }) }
      : property,
  ),
});

const emptyMetric = { value: '', title: '' };

/**
 * Nested objects such as parent are spread as well, or their other fields would be lost. 'Impact
 * with 1 key metric' keeps the full metrics and lowers only the count to 1. Loading and Failed
 * hold nothing but their flag, so the screen has to cope without content.
 */
const items: Record<string, ContentItem> = {
  Default: screenItem,
  Square: { ...screenItem, template: 'detail-square' },
  Full: { ...screenItem, template: 'detail-full' },
  'Full: Audio image fallback': fullWithoutImagesAnd('video'),
  'Full: No images': { ...fullWithoutImagesAnd('audio', 'video'), isAudio: false },
  'No related content': { ...screenItem, relatedItems: [] },
  'Related content off': { ...screenItem, parent: { ...screenItem.parent, related_content_on: 0 } },
  Contact: screenItemContact,
  Podcast: screenItemAudio,
  'Event with image': screenItemEvents,
  Event: {
    ...screenItemEvents,
    template: 'detail-plain',
    images: '',
    parent: { ...screenItemEvents.parent, images: '' },
  },
  Impact: screenItemImpact,
  'Impact with 1 key metric': impactWith(1, impactMetrics),
  'Impact with no key metrics data': impactWith(2, {
    col1: emptyMetric,
    col2: emptyMetric,
    col3: { value: '1', title: 'ignored key metric' },
  }),
  'Subtitle with escaped html entities': {
    ...screenItem,
    subtitle: 'Un-escaped characters: &quot; &lt; &amp; &gt; &quot;',
  },
  Loading: { isFetching: true },
  Failed: { isFetchFailed: true },
};

const stories: StoryFunction = storiesOf => {
  const title = storiesOf('Screens|Item');
  for (const [name, item] of Object.entries(items)) {
    // The loggers follow screenItemProps and so win over callbacks of the same name there; the
    // item comes last.
    title.add(name, () => <ItemDetailView {...screenItemProps} {...loggers} item={item} />);
  }
};

export default stories;
