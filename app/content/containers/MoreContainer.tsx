import { useAppSelector } from '@/app/core/store/hooks';
import { UuidListView } from '@/app/lists/TemplateListView';
import type { ContainerProps } from '@/app/navigation/containerProps';
import { Templates } from '@/app/navigation/names';
import { getIsTypeShown } from '@/app/navigation/navigation';

/** The More tab's screen: lists the tabs that don't fit in the tab bar. */
export function MoreContainer({ roots = [], open, settings }: ContainerProps) {
  const isShown = useAppSelector(getIsTypeShown);
  return (
    <UuidListView
      data={roots.filter(({ type }) => isShown(type))}
      template={Templates.ICON}
      settings={settings}
      onRowPress={row => open(row)}
    />
  );
}
