import { type ReactNode, useState } from 'react';
import { SvgIcon } from '@/app/design/icons/SvgIcon';
import { useTheme, useThemedStyles } from '@/app/design/theme/useTheme';
import { TouchableOpacity } from '@/platform/ui/touch';
import { SectionTitle } from './menuRows';
import { testerMenuStyles } from './testerMenuStyles';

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
