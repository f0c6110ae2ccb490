/** The church-management module's titles, in their order. */
export const moduleTitles = [
  'Church management|Text and colors',
  'Church management|Icons',
  'Church management|Touchable',
  'Church management|Button',
  'Church management|Empty state',
  'Church management|Header',
  'Church management|Toast',
  'Church management|Cell',
  'Church management|Picker',
  'Church management|Loading and failure',
  'Church management|Modal',
  'Church management|Sign-in',
] as const;
