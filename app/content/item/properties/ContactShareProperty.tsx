// The row of an "add_to_contacts" or "share" property, whose header is its text.
import { PropertyRow } from './PropertyRow';
import type { PropertyProps } from './propertyProps';
import { PropertyText } from './textProperties';

export const ContactShareProperty = (props: PropertyProps) => (
  <PropertyRow {...props} hideHeader>
    <PropertyText settings={props.settings}>{props.header}</PropertyText>
  </PropertyRow>
);
