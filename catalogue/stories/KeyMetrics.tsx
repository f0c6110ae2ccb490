import { View } from 'react-native';
import { KeyMetrics } from '@/app/content/home/cards/KeyMetrics';
import { Colors } from '@/app/design/tokens/colors';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { emptyMetric, metrics } from '@/catalogue/fixtures/cards';

const two = { metricsCount: 2, metrics: { ...metrics, col3: emptyMetric } };
const one = { metricsCount: 1, metrics: { ...two.metrics, col2: emptyMetric } };
const whole = { flexBasis: '100%' } as const;

const stories: StoryFunction = storiesOf =>
  storiesOf('Components|KeyMetrics')
    .add('Default', () => <KeyMetrics keyMetrics={{ metricsCount: 3, metrics }} />)
    .add('2 metrics, blue background', () => <KeyMetrics keyMetrics={two} backgroundColor={Colors.BLUE} />)
    .add('1 metric', () => <KeyMetrics keyMetrics={one} />)
    .add('1 metric with container and column styles', () => (
      // In a column, the share would be one of the height.
      <View style={{ flexDirection: 'row' }}>
        <KeyMetrics keyMetrics={one} containerStyle={whole} columnStyle={whole} />
      </View>
    ));
export default stories;
