import { ScrollView, StyleSheet } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { StatusDot } from '@/app/lists/rows/StatusDot';
import { StorySection } from '@/catalogue/support/StorySection';

const entries = {
  'Default Dot': {},
  'Big Red Dot': { size: 20, color: Colors.RED },
  'Super big Blue Dot': { size: 50, color: Colors.BLUE },
};

export const StatusDots = () => (
  <ScrollView style={styles.page} contentContainerStyle={styles.content}>
    {Object.entries(entries).map(([title, props]) => (
      <StorySection key={title} title={title}>
        <StatusDot {...props} />
      </StorySection>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { marginTop: 50, marginBottom: 70, backgroundColor: Colors.GREY_LIGHT_300 },
  content: { paddingBottom: 30 },
});
