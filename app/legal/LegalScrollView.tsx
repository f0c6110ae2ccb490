// The scrolling page of a legal or help document.
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getContentContainerStyle, getContentInset, legalScreenStyles } from './legalScreenStyles';

type Props = Pick<ScrollViewProps, 'contentInset' | 'children'>;

export function LegalScrollView({ contentInset = getContentInset(), children }: Props) {
  const styles = useThemedStyles(legalScreenStyles);
  return (
    <ScrollView
      style={styles.container}
      automaticallyAdjustContentInsets={false}
      contentContainerStyle={getContentContainerStyle()}
      contentInset={contentInset}
    >
      {children}
    </ScrollView>
  );
}
