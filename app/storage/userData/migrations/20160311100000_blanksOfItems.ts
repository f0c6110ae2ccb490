import { migration, renameBlankOwner } from '@/app/storage/userData/migration';

export const blanksOfItems = migration(
  20160311100000,
  renameBlankOwner('property_uuid', 'item_uuid', 'blankify_item_mod'),
);
