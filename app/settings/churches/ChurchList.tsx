/*
 * Shows the connected churches as a scrolling list, where a press on a row switches to its church
 * and a left swipe uncovers a delete button. The list hands its actions on to the items, and an
 * item adds its own animated height, so that its row can fold away. Removal runs in a fixed order:
 * the delete button or the screen reader's action starts the collapse, and `remove` is called when
 * the collapse has ended. The current church is left out of this, since its swipe is disabled and
 * its row gets no delete action.
 */
import { useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { NAVIGATION_THROTTLE_WAIT } from '@/app/design/buttons/throttleNavigate';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Fonts } from '@/app/design/tokens/fonts';
import type { Tenant } from '@/app/tenant/record';
import { useTimeout } from '@/lib/hooks/useTimeout';
import { useSafeArea } from '@/platform/ui/safeArea';
import { Swipeable } from '@/platform/ui/swipeable';
import { Text } from '@/platform/ui/text';
import { ChurchListDeleteButton } from './ChurchListDeleteButton';
import { ChurchListRow, churchItemHeight } from './ChurchListRow';

interface Actions {
  color: string;
  switchTo(church: Tenant): void;
  /** Resolves also when the church couldn't be removed, and stays in the list. */
  remove(church: Tenant): Promise<void>;
}

interface Props extends Actions {
  churches: Tenant[];
  currentId?: string;
}

export function ChurchList({ churches, currentId, ...actions }: Props) {
  const styles = useThemedStyles(createStyles);
  const { bottom } = useSafeArea();
  // The second press of a double tap on the row that opens this list would otherwise switch the church.
  const [isTouchable, setIsTouchable] = useState(false);
  // Until this fires, the wrapper around the rows has `pointerEvents: 'none'`, so presses on the
  // rows do nothing. The intro and the scroll view itself lie outside that wrapper.
  useTimeout(() => setIsTouchable(true), NAVIGATION_THROTTLE_WAIT, true);
  return (
    <ScrollView style={styles.screen} contentContainerStyle={{ paddingBottom: bottom + 20 }}>
      <Text style={styles.intro}>
        These are the churches you've connected with. Swipe left to remove each church from this list
      </Text>
      <View style={!isTouchable && styles.untouchable}>
        {churches.map(church => (
          <ChurchListItem
            key={church.tenantId}
            {...actions}
            church={church}
            isCurrent={church.tenantId === currentId}
          />
        ))}
      </View>
      <View style={styles.separator} />
    </ScrollView>
  );
}

interface ItemProps extends Actions {
  church: Tenant;
  isCurrent: boolean;
}

function ChurchListItem({ church, isCurrent, color, switchTo, remove }: ItemProps) {
  const styles = useThemedStyles(createStyles);
  // The initializer function creates the animated value once per mounted item. The list keys items
  // by `tenantId`, so a half-collapsed height stays with its own church when another one leaves
  // the list.
  const [height] = useState(() => new Animated.Value(churchItemHeight));

  // Shrinks the item from 70 to 0 in 300 ms, while `overflow: 'hidden'` clips the row inside it.
  // Height is a layout property, which the native driver can't animate, so `useNativeDriver` has
  // to be false.
  const collapse = () =>
    Animated.timing(height, { toValue: 0, duration: 300, useNativeDriver: false }).start(async () => {
      // Awaited so that the height is restored after the outcome is known. Restoring it earlier
      // would make a church that is being removed pop up again.
      await remove(church);
      // Seen only if the church is still in the list.
      height.setValue(churchItemHeight);
    });

  return (
    <Animated.View style={[styles.item, { height }]} testID="churchListItem">
      <View style={styles.separator} />
      <Swipeable
        isDisabled={isCurrent}
        renderRightActions={() => <ChurchListDeleteButton name={church.name} onPress={collapse} />}
      >
        <ChurchListRow
          name={church.name}
          logoUrl={church.brandmarkUrl}
          isCurrent={isCurrent}
          color={color}
          onPress={() => switchTo(church)}
          onDelete={isCurrent ? undefined : collapse}
        />
      </Swipeable>
    </Animated.View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, paddingTop: 25, backgroundColor: background.card },
    intro: {
      marginHorizontal: 20,
      marginBottom: 30,
      fontSize: Fonts.size.normal,
      color: text.secondary,
    },
    untouchable: { pointerEvents: 'none' },
    item: { overflow: 'hidden' },
    separator: {
      height: StyleSheet.hairlineWidth,
      marginLeft: 20,
      backgroundColor: background.separator,
    },
  });
