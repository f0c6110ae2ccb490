import { useState } from 'react';
import { View } from 'react-native';
import { FormInput } from '@/app/design/forms/FormInput';
import { PopupButtons } from '@/app/design/popups/PopupButtons';
import { popupContentStyles } from '@/app/design/popups/PopupContent';
import { PopupOverlay } from '@/app/design/popups/PopupOverlay';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Text } from '@/platform/ui/text';
import { testerMenuStyles } from './testerMenuStyles';

interface Props {
  title: string;
  hint: string;
  initialText: string;
  onSubmit(text: string): void;
  onClose(): void;
}

/** Asks for a text. */
export function TextDialog({ title, hint, initialText, onSubmit, onClose }: Props) {
  const styles = useThemedStyles(testerMenuStyles);
  const { container } = useThemedStyles(popupContentStyles);
  const { primary } = useTheme().themeColors;
  const [text, setText] = useState(initialText);
  return (
    <PopupOverlay visible label={title} animationType="fade" onRequestClose={onClose}>
      <View style={container}>
        <View style={[styles.dialog, { alignSelf: 'stretch' }]}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <FormInput
            autoFocus
            accessibilityLabel={title}
            autoCapitalize="none"
            placeholder={hint}
            value={text}
            onChangeText={setText}
            onSubmitEditing={() => onSubmit(text)}
          />
        </View>
        <PopupButtons
          isHorizontal
          buttons={[
            { label: 'Cancel', onPress: onClose, color: primary.default },
            { label: 'OK', onPress: () => onSubmit(text), color: primary.default },
          ]}
        />
      </View>
    </PopupOverlay>
  );
}
