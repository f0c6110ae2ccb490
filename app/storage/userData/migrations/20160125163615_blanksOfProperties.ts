import { migration, renameBlankOwner } from '@/app/storage/userData/migration';

export const blanksOfProperties = migration(
  20160125163615,
  renameBlankOwner('note_id', 'property_uuid', 'blankify_item_orig'),
);
