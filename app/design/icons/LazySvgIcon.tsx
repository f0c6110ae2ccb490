// `SvgIcon` for the start-up bundle: it has `startupSvgIcons` at once, and lazy-loads the others.
import { lazyValue } from '@/app/core/lazy/lazyValue';
import { SvgIconFrom, type SvgIconProps } from './SvgIconFrom';
import { startupSvgIcons } from './startupSvgIcons';

const { useValue: useAllIcons } = lazyValue(async () => (await import('./svgIcons')).svgIcons);

function LoadedSvgIcon(props: SvgIconProps) {
  const icons = useAllIcons();
  return icons ? <SvgIconFrom {...props} icons={icons} /> : null;
}

export const LazySvgIcon = (props: SvgIconProps) =>
  Object.hasOwn(startupSvgIcons, props.name) ? (
    <SvgIconFrom {...props} icons={startupSvgIcons} />
  ) : (
    <LoadedSvgIcon {...props} />
  );
