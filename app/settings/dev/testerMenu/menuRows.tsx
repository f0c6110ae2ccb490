// The sections and rows of the tester menu.
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { FlatButton } from '@/app/design/buttons/FlatButton';
import { SwitchPicture } from '@/app/design/forms/SwitchPicture';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { Text, TextInput } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import { TextDialog } from './TextDialog';
import { testerMenuStyles } from './testerMenuStyles';

export const SectionTitle = ({ title }: { title: string }) => (
  <Text role="heading" style={useThemedStyles(testerMenuStyles).sectionTitle}>
    {title}
  </Text>
);

/** Starts collapsed. */
export function CollapsibleSection({ title, children }: { title: string; children: ReactNode }) {
  const styles = useThemedStyles(testerMenuStyles);
  const { text } = useTheme().themeColors;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <TouchableOpacity
        accessibilityLabel={title}
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.sectionHeader}
      >
        <SectionTitle title={title} />
        <SvgIcon name={isOpen ? 'UpChevron' : 'DownChevron'} width={32} height={32} fill={text.primary} />
      </TouchableOpacity>
      {isOpen && children}
    </>
  );
}

export const MenuButton = ({ title, action }: { title: string; action(): void }) => (
  <FlatButton label={title} onPress={action} />
);

interface SwitchProps {
  title: string;
  subtitle?: string;
  /** Differs from what the app has without the menu. */
  isChanged?: boolean;
  value: boolean;
  onValueChange(value: boolean): void;
  /** Before the switch. */
  children?: ReactNode;
}

export function MenuSwitch({ title, subtitle, isChanged, value, onValueChange, children }: SwitchProps) {
  const styles = useThemedStyles(testerMenuStyles);
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.title, isChanged && styles.changed]}>
          {title}
        </Text>
        {subtitle !== undefined && <Text style={styles.subtitle}>{subtitle}</Text>}
      </View>
      {children}
      <TouchableOpacity
        accessibilityLabel={title}
        accessibilityRole="switch"
        aria-checked={value}
        onPress={() => onValueChange(!value)}
        style={styles.switch}
      >
        <SwitchPicture isOn={value} />
      </TouchableOpacity>
    </View>
  );
}

interface TextProps {
  title: string;
  /** The present text. */
  description: string;
  placeholder: string;
  onChangeText(text: string): void;
}

export function MenuTextInput({ title, description, placeholder, onChangeText }: TextProps) {
  const styles = useThemedStyles(testerMenuStyles);
  const { text } = useTheme().themeColors;
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      <TextInput
        accessibilityLabel={title}
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={placeholder}
        placeholderTextColor={text.placeholder}
        value={description}
        onChangeText={onChangeText}
        style={styles.input}
      />
    </View>
  );
}

/** The text is edited in a dialog, and counts when it is submitted. */
export function MenuDialogInput({ title, description, placeholder, onChangeText }: TextProps) {
  const styles = useThemedStyles(testerMenuStyles);
  const [isOpen, setIsOpen] = useState(false);
  const submit = (text: string) => {
    setIsOpen(false);
    onChangeText(text);
  };
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      <TouchableOpacity
        accessibilityLabel={`${title}: ${description || placeholder}`}
        accessibilityRole="button"
        onPress={() => setIsOpen(true)}
        style={styles.input}
      >
        <Text style={[styles.inputText, !description && styles.placeholder]}>
          {description || placeholder}
        </Text>
      </TouchableOpacity>
      {isOpen && (
        <TextDialog
          title={title}
          hint={placeholder}
          initialText={description}
          onSubmit={submit}
          onClose={() => setIsOpen(false)}
        />
      )}
    </View>
  );
}

export function MenuInfoText({ title, description }: { title: string; description: string }) {
  const styles = useThemedStyles(testerMenuStyles);
  return (
    <View style={styles.field}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.subtitle}>{description}</Text>
    </View>
  );
}
