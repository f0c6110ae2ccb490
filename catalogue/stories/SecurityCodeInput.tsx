import { ScrollView, StyleSheet, View } from 'react-native';
import { SecurityCodeInput } from '@/app/design/forms/SecurityCodeInput';
import { action } from '@/catalogue/engine/action';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StorySection } from '@/catalogue/support/StorySection';

const entries = [
  {
    title: 'Security Code with 6 digit',
    props: { onChangeNumber: action('press action button 1') },
  },
  {
    title: 'Security Code with pre-defined value',
    props: { code: '123456', onChangeNumber: action('press action button 2') },
  },
  {
    title: 'Incorrect security Code',
    props: {
      error: "Sorry, that code doesn't match. Try again?",
      code: '000000',
      onChangeNumber: action('press action button 2'),
    },
  },
];

export const SecurityCodeInputs = () => (
  <ScrollView>
    {entries.map(({ title, props }) => (
      <View key={title} style={styles.entry}>
        <StorySection title={title}>
          <SecurityCodeInput color={CustomColors.TENANT_GREEN} name="code" {...props} />
        </StorySection>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({ entry: { alignItems: 'center', marginBottom: 20 } });
