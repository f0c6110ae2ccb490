/*
 * Lists the given root containers as icon rows, without the types that the church may not show,
 * and opens the row that is pressed.
 */
import { useAppSelector } from '../../shell/hooks';
import type { ContainerProps } from '../containerProps';
import { Templates } from '../names';
import { getIsTypeShown } from '../navigation';
import { UuidListView } from '../TemplateListView';

/** The tabs that found no room at the bottom. */
export function MoreContainer({ roots = [], open, settings }: ContainerProps) {
  // The selector returns a function of the type, not a boolean.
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
