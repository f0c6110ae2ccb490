/*
 * Lays out a picker of churches and, under it, a button for each action that it is given. It keeps
 * no state: the selection comes in as `shown`, and a choice goes out through `switchTo` for the
 * parent to act on. Leaving out a callback is what hides its button, so the parent decides which
 * actions exist.
 */
import { StyleSheet, View } from 'react-native';
import { roleOr } from '@/app/design/basics/roleOr';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { PickerSelect } from '@/app/design/lists/PickerSelect';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { Tenant } from '@/app/tenant/record';
import { Text } from '@/platform/ui/text';

interface Props {
  /**
   * Just the two fields that the picker needs, as value and label.
   */
  churches: Pick<Tenant, 'tenantId' | 'name'>[];
  /** The id of the church that is shown. */
  shown: string;
  color: string;
  /**
   * Gets the id alone, so the caller has to look up the church.
   */
  switchTo: (tenantId: string) => void;
  /** Without them, the app is for this church alone. */
  add?: () => void;
  disconnect?: () => void;
  /** Given while somebody is signed in. */
  signOut?: () => void;
  /**
   * Has no effect without `signOut`, because the indicator is part of that button.
   */
  isSigningOut?: boolean;
}

export function ChurchesPage({
  churches,
  shown,
  color,
  switchTo,
  add,
  disconnect,
  signOut,
  isSigningOut,
}: Props) {
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.page}>
      <Text role="heading" style={styles.title}>
        Your churches
      </Text>
      <PickerSelect
        options={churches.map(({ tenantId, name }) => ({ value: tenantId, label: name }))}
        selectedOption={shown}
        onSelect={switchTo}
        color={color}
      />
      <View style={styles.buttons}>
        {add && <ActionButton fullWidth label="Add a church" onPress={add} />}
        {disconnect && <FlatButton label="Disconnect" onPress={disconnect} />}
        {signOut && (
          <ActionButton fullWidth label="Sign out" onPress={signOut} showIndicator={isSigningOut} />
        )}
      </View>
    </View>
  );
}

/**
 * The font style is spread first, so that the size and colour after it win if it sets them too.
 */
const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    page: { flex: 1, backgroundColor: roleOr(background.default, Colors.GREY_LIGHT_500) },
    title: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      padding: 20,
      fontSize: Fonts.size.larger,
      color: roleOr(text.primary, Colors.GREY_DARK_300),
    },
    buttons: { gap: 10, padding: 20 },
  });
