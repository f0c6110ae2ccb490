import { type ReactNode, use } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { CoveredContext } from '@/platform/ui/liveRegion';

interface Props {
  /** Something lies over it: it can be seen, but neither used nor read out. */
  isCovered: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

export const Covered = ({ isCovered, style, testID, children }: Props) => (
  <View
    aria-hidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
    // Only browsers know this one: it keeps the keyboard out.
    {...({ inert: isCovered } as ViewProps)}
    style={style}
    testID={testID}
  >
    <CoveredContext value={use(CoveredContext) || isCovered}>{children}</CoveredContext>
  </View>
);
