/*
 * Registers one ImpactCard story per entry of a record. An entry lists only the props that change;
 * they are laid over the common fixture and the press action.
 */
import { ImpactCard, type ImpactCardProps } from '@/app/content/home/cards/ImpactCard';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { emptyMetric, impactCardProps, metrics } from '@/catalogue/fixtures/cards';

const noTexts = { showTitle: false, description: '' };

/**
 * The spread is shallow, so an entry that touches keyMetrics has to give the whole object. With '2
 * key metrics' the count is 2 and col3 is emptied to agree with it. In the entry 'by config' the
 * count is also 2, but col1 and col2 are empty and the only filled column, col3, lies beyond the
 * count.
 */
const entries: Record<string, Partial<ImpactCardProps>> = {
  Default: {},
  First: { isFirst: true },
  Featured: { featured: true },
  '2 key metrics': { keyMetrics: { metricsCount: 2, metrics: { ...metrics, col3: emptyMetric } } },
  '1 key metric': {
    keyMetrics: { metricsCount: 1, metrics: { ...metrics, col2: emptyMetric, col3: emptyMetric } },
  },
  'Title hidden': { showTitle: false },
  'No summary': { description: '' },
  'No image': { previewUri: '' },
  'No CTA': { actionButtonText: '' },
  'No summary, call to action, title': { ...noTexts, actionButtonText: '' },
  'No key metrics data': { keyMetrics: null },
  'Key metrics hidden': { showKeyMetrics: false },
  'No Key metrics data by config': {
    keyMetrics: {
      metricsCount: 2,
      metrics: { col1: emptyMetric, col2: emptyMetric, col3: { value: '1', title: 'ignored key metric' } },
    },
  },
  'CTA only': { ...noTexts, showKeyMetrics: false },
  'Image only': { ...noTexts, showKeyMetrics: false, actionButtonText: '' },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(entries)) {
    storiesOf('Components|Card/Impact').add(name, () => (
      <ImpactCard {...impactCardProps} onPressCard={action('onPressCard')} {...changes} />
    ));
  }
};
export default stories;
