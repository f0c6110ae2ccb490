// The header of the "detail-plain" template.
import type { TitleProps } from './headerProps';
import { ItemHeaderTitle } from './ItemHeaderTitle';

export const DetailPlainItemHeader = (props: TitleProps) => <ItemHeaderTitle {...props} />;
