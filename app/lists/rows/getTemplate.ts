// Maps a container's template name to its row component.
import type { ComponentType } from 'react';
import { Templates } from '@/app/navigation/names';
import { EventListItem } from './EventListItem';
import { MessageListItem } from './MessageListItem';
import { PhotoLabelListItem, PhotoListItem } from './PhotoListItem';
import type { RowProps } from './rowProps';
import {
  IconListItem,
  IconLocationListItem,
  LocationListItem,
  TextListItem,
  ThumbSquareListItem,
  ThumbWideListItem,
} from './textRows';

const rows = new Map<string, ComponentType<RowProps>>([
  [Templates.ICON, IconListItem],
  [Templates.ICON_LEGACY, IconListItem],
  [Templates.ICON_LOCATION, IconLocationListItem],
  [Templates.ICON_LOCATION_LEGACY, IconLocationListItem],
  [Templates.LOCATION, LocationListItem],
  [Templates.LOCATION_LEGACY, LocationListItem],
  [Templates.MESSAGE, MessageListItem],
  [Templates.THUMB_SQUARE, ThumbSquareListItem],
  [Templates.THUMB_WIDE, ThumbWideListItem],
  [Templates.EVENT, EventListItem],
  [Templates.PHOTO_LABEL, PhotoLabelListItem],
  [Templates.PHOTO, PhotoListItem],
]);

/** All others are rows of text. */
export const getTemplate = (templateId?: string | null): ComponentType<RowProps> =>
  rows.get(templateId ?? '') ?? TextListItem;
