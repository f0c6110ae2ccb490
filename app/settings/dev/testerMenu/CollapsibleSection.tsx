import { type ReactNode, useState } from 'react';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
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
        <Icon
          name={isOpen ? 'UpChevron' : 'DownChevron'}
          iconType={IconType.SVG}
          size={32}
          style={{ color: text.primary }}
        />
      </TouchableOpacity>
      {isOpen && children}
    </>
  );
}
