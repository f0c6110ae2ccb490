// A row with a phone number. A press calls it, and a long press copies it.
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { useBoundAction } from '@/hmt/core/store/boundActions';
import { useErrorNotification, useSuccessNotification } from '@/hmt/core/store/notification';
import { makePhoneCall } from '@/hmt/groups/members/contactApps';
import { Phone } from '@/hmt/kit/format/Phone';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { clipboard } from '@/platform/clipboard';

interface Props {
  /** Without one, nothing is rendered. */
  phone: string | null | undefined;
  label?: string;
}

export const PhoneCell = ({ phone, label = 'Phone Number' }: Props) =>
  phone ? <Row label={label} phone={phone} /> : null;

function Row({ phone, label }: { phone: string; label: string }) {
  const call = useBoundAction(makePhoneCall);
  const showSuccess = useSuccessNotification();
  const showError = useErrorNotification();
  const copy = () => {
    clipboard.setString(phone).then(
      () => showSuccess('Phone copied!'),
      () => showError('The phone number could not be copied.'),
    );
  };
  return (
    <Touchable
      accessibilityHint="A long press copies the number"
      activeType="opacity"
      onLongPress={copy}
      onPress={() => void call(phone)}
      padding
    >
      <KitText marginBottom="xs" type="alt2">
        {label}
      </KitText>
      <Box alignItems="center" horizontal justifyContent="space-between">
        <KitText color={useColorSchemeValue(Color.secondaryText, Color.primaryText)} type="text10">
          {Phone.from(phone).formatForDisplay()}
        </KitText>
        <IconButton fill={Color.primary} name="PhoneFilled" />
      </Box>
    </Touchable>
  );
}
