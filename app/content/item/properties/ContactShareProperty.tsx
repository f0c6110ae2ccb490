// The row of an "add_to_contacts" or "share" property, whose header is its text.
import { PropertyRow } from './PropertyRow';
import { PropertyText } from './PropertyText';
import type { PropertyProps } from './propertyProps';

export const ContactShareProperty = (props: PropertyProps) => (
  <PropertyRow {...props} hideHeader>
    <PropertyText settings={props.settings}>{props.header}</PropertyText>
  </PropertyRow>
);
