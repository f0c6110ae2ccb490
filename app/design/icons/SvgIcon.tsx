// A vector icon by name. It imports all of them, so start-up code uses `LazySvgIcon` instead.
import { SvgIconFrom, type SvgIconProps } from './SvgIconFrom';
import { svgIcons } from './svgIcons';

export const SvgIcon = (props: SvgIconProps) => <SvgIconFrom {...props} icons={svgIcons} />;
