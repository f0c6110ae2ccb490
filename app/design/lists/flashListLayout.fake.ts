// Fakes FlashList's layout measurements in Jest: a 400 × 600 window with rows of height 60. Usage:
// `jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => jest.requireActual('<this
// file>').flashListLayout)`.
const measureLayout = '@shopify/flash-list/dist/recyclerview/utils/measureLayout';

const box = (height: number) => () => ({ x: 0, y: 0, width: 400, height });

export const flashListLayout = {
  ...jest.requireActual(measureLayout),
  measureParentSize: box(600),
  measureFirstChildLayout: box(600),
  measureItemLayout: box(60),
};
