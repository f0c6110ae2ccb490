// Profile screen: shows who is signed in, with buttons to sign in and out, above the inbox.
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { isSignedIn } from '@/app/core/store/isSignedIn';
import { roleOr } from '@/app/design/basics/roleOr';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { MessageList } from '@/app/messages/inbox/MessageList';
import { navigationService } from '@/app/navigation/navigationService';
import { getSignOutLoading } from '@/app/services/identity/auth';
import { checkIn, signOut } from '@/app/services/identity/authActions';
import { getActiveTenantUuid } from '@/app/tenant/tenant';
import { Text } from '@/platform/ui/text';
import { SIGN_IN_MODAL } from './identity/routes';
import { getUserName } from './profile';
import { InboxOverlays } from './screen/InboxOverlays';
import { useInbox } from './screen/useInbox';

export function ProfileScreen() {
  const dispatch = useAppDispatch();
  const styles = useThemedStyles(createStyles);
  const name = useAppSelector(getUserName);
  const tenantId = useAppSelector(getActiveTenantUuid);
  const isLeaving = useAppSelector(getSignOutLoading);
  const inbox = useInbox(true);
  const header = (
    <View style={styles.header}>
      <Text role="heading" style={styles.name}>
        {name || 'You are not signed in'}
      </Text>
      {useAppSelector(isSignedIn) ? (
        <ActionButton label="Sign out" onPress={() => dispatch(signOut())} showIndicator={isLeaving} />
      ) : (
        <ActionButton label="Sign in" onPress={() => navigationService.navigate(SIGN_IN_MODAL)} />
      )}
      <FlatButton label="Check in" onPress={() => dispatch(checkIn({ tenantId }))} />
    </View>
  );
  return (
    <>
      <MessageList {...inbox} header={header} />
      <InboxOverlays />
    </>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    header: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 10,
      padding: 20,
      backgroundColor: roleOr(background.default, Colors.GREY_LIGHT_500),
    },
    name: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      fontSize: Fonts.size.larger,
      textAlign: 'center',
      color: roleOr(text.primary, Colors.GREY_DARK_300),
    },
  });
