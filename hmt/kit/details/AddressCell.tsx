// A row with an address. A press shows the way there, and a long press copies it.
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { type AnalyticsProps, Touchable, type TouchableProps } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { TextLine } from '@/hmt/kit/primitives/TextLine';
import { type Address, isEmptyAddress } from './address';
import { useAddressHandlers } from './useAddressHandlers';

/**
 * `onPress` and `onLongPress` replace the map and the copying, each on its own.
 */
interface Props extends AnalyticsProps, Pick<TouchableProps, 'onPress' | 'onLongPress' | 'testID'> {
  address: Address | null | undefined;
  /** Above the street. */
  locationName?: string | null;
  label?: string;
}

/** Renders nothing for an empty address, even with a `locationName`. */
export const AddressCell = ({ address, ...props }: Props) =>
  address && !isEmptyAddress(address) ? <Row {...props} address={address} /> : null;

/**
 * Separate from `AddressCell` because hooks can't be called conditionally: `useAddressHandlers`
 * runs only once there is an address that isn't empty.
 */
function Row({
  address,
  locationName,
  label = 'Location',
  onPress,
  onLongPress,
  ...touchable
}: Props & { address: Address }) {
  const { name, firstLine, secondLine, canOpenMap, openMap, copyToClipboard } = useAddressHandlers(
    address,
    locationName,
  );
  const line = {
    color: useColorSchemeValue(Color.secondaryText, Color.primaryText),
    type: 'text10',
  } as const;
  // The hint is left out when the caller has its own long press, as it would promise a copy that
  // doesn't happen. Without an `onPress` and without a map to open, a press has no handler, though
  // the long press still works. The pin depends on `canOpenMap` alone, so it also shows beside a
  // caller's own `onPress`. `touchable` comes last and carries the test ID and the analytics
  // props.
  return (
    <Touchable
      accessibilityHint={onLongPress ? undefined : 'A long press copies the address'}
      activeType="opacity"
      onLongPress={onLongPress ?? copyToClipboard}
      onPress={onPress ?? (canOpenMap ? openMap : undefined)}
      padding
      {...touchable}
    >
      <KitText marginBottom="xs" testID="addressLabel" type="alt2">
        {label}
      </KitText>
      <Box alignItems="center" horizontal>
        <Box flex paddingRight>
          <TextLine {...line} testID="addressLocationName" text={name} />
          <TextLine {...line} testID="addressStreet" text={firstLine} />
          <TextLine {...line} testID="addressCSZ" text={secondLine} />
        </Box>
        {canOpenMap && <IconButton fill={Color.primary} name="LocationFilledNew" />}
      </Box>
    </Touchable>
  );
}
