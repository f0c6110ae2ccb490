// Story of the toast that a swipe down, a press or its timer dismisses.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { SnackbarBottom } from '@/app/design/sheets/SnackbarBottom';
import { useTheme } from '@/app/design/theme/useTheme';
import { SwipeableToast } from '@/app/navigation/toast/SwipeableToast';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf => storiesOf('Components|Toast').add('Swipeable', () => <Toast />);

export default stories;

/**
 * Holds the visibility that the toast itself only receives as a prop. It starts visible, so the
 * story opens with the toast showing, and the button brings it back after it has been dismissed.
 */
function Toast() {
  const { primary } = useTheme().themeColors;
  const [isVisible, setIsVisible] = useState(true);
  // Builds a handler that first logs under the given name and then hides the toast. `action(name)`
  // only creates the logger, hence the second pair of parentheses. Both ways out share it, so the
  // log tells whether `dismissAction` or `actionOnPress` closed the toast.
  const closeBy = (name: string) => () => {
    action(name)();
    setIsVisible(false);
  };
  return (
    <View style={styles.screen}>
      <ActionButton label="SHOW TOAST" onPress={() => setIsVisible(true)} />
      <SwipeableToast isVisible={isVisible} dismissAction={closeBy('dismissAction')}>
        <SnackbarBottom
          appPrimaryColor={primary.default}
          mainText="Added to Bookmarks"
          svgIconName="BookmarkAdded"
          actionText="Go to My List"
          actionOnPress={closeBy('actionOnPress')}
        />
      </SwipeableToast>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
