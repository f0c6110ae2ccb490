import { ScrollView, StyleSheet } from 'react-native';
import { LinkText } from '@/app/design/article/LinkText';
import { Colors } from '@/app/design/tokens/colors';
import { action } from '@/catalogue/engine/action';
import { StorySection } from '@/catalogue/support/StorySection';

export const LinkTexts = () => (
  <ScrollView style={styles.gallery} contentContainerStyle={styles.content}>
    <StorySection inline title="Without color">
      <LinkText text="Wendrel" onPress={action('Wendrel')} />
    </StorySection>
    <StorySection inline title="With color and label">
      <LinkText text="Go to Google" onPress={action('Go to Google')} color={Colors.BLUE} />
    </StorySection>
    <StorySection inline title="Disabled">
      <LinkText text="Disabled" onPress={action('Disabled')} isLinkDisabled />
    </StorySection>
  </ScrollView>
);

const styles = StyleSheet.create({ gallery: { width: '100%' }, content: { paddingBottom: 20 } });
