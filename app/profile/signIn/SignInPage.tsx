// Shared layout of the sign-in steps: title, fields and submit button.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/app/core/store/hooks';
import { roleOr } from '@/app/design/basics/roleOr';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { Colors } from '@/app/design/tokens/colors';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { clearAuthChallengeError } from '@/app/services/identity/authActions';
import { useMount } from '@/lib/hooks/useMount';
import { Text } from '@/platform/ui/text';

interface Props {
  title: string;
  about: ReactNode;
  children: ReactNode;
  buttonLabel: string;
  isComplete: boolean;
  isSending: boolean;
  onSubmit(): void;
}

export function SignInPage(props: Props) {
  const dispatch = useAppDispatch();
  // However the step is left, what it was told doesn't greet the next attempt.
  useMount(() => () => void dispatch(clearAuthChallengeError()));
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      style={styles.page}
    >
      <Text role="heading" style={styles.title}>
        {props.title}
      </Text>
      <Text style={styles.about}>{props.about}</Text>
      <View style={styles.fields}>{props.children}</View>
      <ActionButton
        disabled={!props.isComplete}
        fullWidth
        label={props.buttonLabel}
        onPress={props.onSubmit}
        showIndicator={props.isSending}
      />
    </ScrollView>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    page: { backgroundColor: roleOr(background.card, Colors.WHITE) },
    content: { alignSelf: 'center', width: '100%', maxWidth: 480, padding: 20 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.semibold),
      marginTop: 20,
      fontSize: Fonts.size.larger,
      textAlign: 'center',
      color: roleOr(text.primary, Colors.GREY_DARK_300),
    },
    about: {
      marginTop: 10,
      fontSize: Fonts.size.normal,
      textAlign: 'center',
      color: roleOr(text.secondary, Colors.GREY_DARK_200),
    },
    fields: { gap: 18, marginTop: 30, marginBottom: 16 },
  });
