// An item's title, action bar and property rows, without the video and audio entries.
import { ItemActionBar } from '@/app/content/item/actionBar/ItemActionBar';
import type { ContentItem } from '@/app/content/item/contentItem';
import { ItemHeaderTitle } from '@/app/content/item/headers/ItemHeaderTitle';
import { ItemPropertyList, type PropertyListServices } from '@/app/content/item/properties/ItemPropertyList';
import { useLineLimit } from '@/app/design/labels/useLineLimit';
import { useTheme } from '@/app/design/theme/useTheme';
import { ItemType } from '@/app/media/kinds';
import type { ItemProperty } from '@/app/storage/content/rows';

export interface SupplementaryProps {
  item: ContentItem;
  services: PropertyListServices;
}

interface Props extends SupplementaryProps {
  title?: string | null;
  subtitle?: string | null;
}

const withoutMedia = (properties: ItemProperty[] = []) =>
  properties.filter(({ type }) => type !== ItemType.VIDEO && type !== ItemType.AUDIO);

export function SupplementaryPropertyAndAction({ item, services, title, subtitle }: Props) {
  const { text } = useTheme().themeColors;
  const limitLines = useLineLimit();
  return (
    <>
      <ItemHeaderTitle
        isHeading
        title={title ?? ''}
        subtitle={subtitle ?? ''}
        numberOfLines={limitLines(subtitle ? 2 : 3)}
      />
      <ItemActionBar
        {...services}
        actions={withoutMedia(item.actions)}
        color={text.secondary}
        showBottomBorder
      />
      <ItemPropertyList {...services} properties={withoutMedia(item.properties)} />
    </>
  );
}
