const heights = { xxs: 24, xs: 32, sm: 48, md: 56, lg: 64 };

export type CellSize = keyof typeof heights;

/** The fixed height of a cell. Without a size it has none, and follows its content. */
export const getCellSize = (size?: CellSize): number | undefined => size && heights[size];

/** The test IDs of a cell's parts. */
export const getCellTestIds = (testID = '') => ({
  root: testID || undefined,
  leftIcon: `${testID}LeftIcon`,
  rightIcon: `${testID}RightIcon`,
  rightContent: `${testID}RightContent`,
  textWrapper: `${testID}TextWrapper`,
  supertext: `${testID}Supertext`,
  text: `${testID}Text`,
  subtext: `${testID}Subtext`,
});
