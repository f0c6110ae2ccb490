// The row of a property that holds formatted text as HTML.
import { PropertyHeader } from '@/app/content/item/properties/PropertyHeader';
import type { PropertyProps } from '@/app/content/item/properties/propertyProps';
import { featureFlags } from '@/app/core/config/flags';
import { readText } from '@/app/storage/content/readJson';
import { AutoHeightPage } from './AutoHeightPage';
import { pageDocument } from './pageDocument';
import { useFirstIfLegacy, usePageLook } from './usePageInputs';

const forcedTags = [
  'p',
  'h1',
  'h2',
  'h3',
  'ul',
  'ol',
  'li',
  ...(featureFlags.DARK_MODE_PLS() ? ['span'] : []),
];

export function RichTextProperty(props: PropertyProps) {
  const look = usePageLook(props.primaryColor);
  const html = useFirstIfLegacy(pageDocument({ body: readText(props.fields.data) ?? '', look, forcedTags }));
  return (
    <PropertyHeader {...props}>
      <AutoHeightPage html={html} label={props.header || 'Text'} links={props} />
    </PropertyHeader>
  );
}
