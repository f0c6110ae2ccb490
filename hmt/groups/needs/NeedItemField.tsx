// One item of the need in the form.
import { useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet } from 'react-native';
import { Color } from '@/hmt/core/host/colors';
import { Button } from '@/hmt/kit/buttons/Button';
import { FormDateField } from '@/hmt/kit/dates/FormDateField';
import { useToday } from '@/hmt/kit/format/relativeDates';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { AnimatedView, Box } from '@/hmt/kit/primitives/Box';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { NeedItemAssigneeField } from './NeedItemAssigneeField';
import { ManageNeedField } from './needForm';

interface Props {
  index: number;
  isRemovable: boolean;
  /** Called when the item starts to leave. */
  onRemoving(): void;
  /** Called when it has left the screen. */
  onRemove(): void;
}

export function NeedItemField({ index, isRemovable, onRemoving, onRemove }: Props) {
  const path = `${ManageNeedField.items}.${index}`;
  const today = useToday();
  const { collapse, ...frame } = useCollapse(onRemove);
  return (
    <AnimatedView {...frame}>
      <Box paddingBottom="lg" style={{ gap: 16 }}>
        <FormTextInput
          clearButtonMode="while-editing"
          isRequired
          label="Item Name"
          maxLength={50}
          name={`${path}.name`}
          placeholder="Add a name..."
        />
        <FormDateField label="Date" minimumDate={today} name={`${path}.date`} />
        <Box horizontal style={styles.buttons}>
          <NeedItemAssigneeField path={path} />
          {isRemovable && (
            <Button
              color="secondary"
              marginLeft
              onPress={() => {
                onRemoving();
                collapse();
              }}
              size="sm"
              text="delete item"
              textColor={Color.errorText}
            />
          )}
        </Box>
      </Box>
    </AnimatedView>
  );
}

/** An assignee takes a line of their own. */
const styles = StyleSheet.create({ buttons: { flexWrap: 'wrap', rowGap: 16 } });

const COLLAPSE_DURATION = 250;

/** Fades a view out while its room closes. */
function useCollapse(onCollapsed: () => void) {
  const [presence] = useState(() => new Animated.Value(1));
  const height = useRef(0);
  const [heightBefore, setHeightBefore] = useState<number>();
  const finish = useStableCallback(onCollapsed);
  return {
    collapse() {
      setHeightBefore(height.current);
      // The native driver can't animate lengths.
      Animated.timing(presence, { toValue: 0, duration: COLLAPSE_DURATION, useNativeDriver: false }).start(
        finish,
      );
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      height.current = nativeEvent.layout.height;
    },
    style: heightBefore !== undefined && {
      height: presence.interpolate({ inputRange: [0, 1], outputRange: [0, heightBefore] }),
      opacity: presence,
      overflow: 'hidden' as const,
    },
  };
}
