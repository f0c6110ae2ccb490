// First name, last name and e-mail address. The return key leads from each to the next, and then submits.
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardType, ReturnKeyType } from '@/app/design/forms/keyboard';
import { ProfileDetailsLabels } from '@/app/profile/names';
import { useFormStore } from '@/lib/forms/hooks';
import type { TextField } from '@/platform/ui/text/types';
import { FormField } from './FormField';

interface Props {
  color: string;
  disabled?: boolean;
  showDot?: boolean;
  /** Beside the label of the e-mail address. */
  emailTag?: ReactNode;
}

export function BasicInfoFields({ emailTag, ...shared }: Props) {
  const { submitForm } = useFormStore();
  const lastName = useRef<TextField>(null);
  const emailAddress = useRef<TextField>(null);
  return (
    <View style={styles.fields}>
      <FormField
        {...shared}
        autoCapitalize="words"
        autoComplete="given-name"
        label={ProfileDetailsLabels.FIRST_NAME}
        name="firstName"
        onSubmitEditing={() => lastName.current?.focus()}
        returnKeyType={ReturnKeyType.NEXT}
      />
      <FormField
        {...shared}
        autoCapitalize="words"
        autoComplete="family-name"
        label={ProfileDetailsLabels.LAST_NAME}
        name="lastName"
        onSubmitEditing={() => emailAddress.current?.focus()}
        returnKeyType={ReturnKeyType.NEXT}
        setRef={field => {
          lastName.current = field;
        }}
      />
      <FormField
        {...shared}
        autoCapitalize="none"
        autoComplete="email"
        keyboardType={KeyboardType.EMAIL}
        label={ProfileDetailsLabels.EMAIL}
        name="emailAddress"
        onSubmitEditing={() => void submitForm()}
        setRef={field => {
          emailAddress.current = field;
        }}
        tag={emailTag}
      />
    </View>
  );
}

/** Leaves room for a line of error text between two fields. */
export const fieldGap = 20;

const styles = StyleSheet.create({ fields: { gap: fieldGap } });
