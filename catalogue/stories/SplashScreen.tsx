// Stories of the animation shown while a link to an item or list resolves. The slider sets its progress.
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { ContainerLoadingSkeleton, ItemLoadingSkeleton } from '@/app/shell/navigators/links/LoadingSkeletons';
import { useLook } from '@/catalogue/engine/panels/look';
import { Slider } from '@/catalogue/engine/panels/Slider';
import type { StoryFunction } from '@/catalogue/engine/stories';

function WithProgress({ Skeleton }: { Skeleton: ComponentType<{ progress: number }> }) {
  const [progress, setProgress] = useState(0);
  return (
    <View style={flexStyles.flex1}>
      <Skeleton progress={progress} />
      <View style={{ paddingHorizontal: 16, backgroundColor: useLook().card }}>
        <Slider
          label="Progress"
          value={progress}
          range={{ min: 0, max: 1, step: 0.01 }}
          onChange={setProgress}
        />
      </View>
    </View>
  );
}

const stories: StoryFunction = storiesOf => {
  storiesOf('Screens|SplashScreen')
    .add('Item', () => <WithProgress Skeleton={ItemLoadingSkeleton} />)
    .add('Container', () => <WithProgress Skeleton={ContainerLoadingSkeleton} />);
  storiesOf('Look|Skeletons')
    .add('Item', () => <ItemLoadingSkeleton />)
    .add('List', () => <ContainerLoadingSkeleton />);
};

export default stories;
