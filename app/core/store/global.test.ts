import {
  closeBottomToast,
  closeDropDownAlert,
  getBottomToast,
  getDropDownType,
  getDropDownWithHeader,
  getDropdownMessage,
  getIsDropDownVisible,
  getIsMultiTenant,
  getIsProductionBuild,
  getNetworkStatus,
  global,
  networkStatusChange,
  openBottomToast,
  openDropDownAlert,
  setIsMultiTenant,
} from './global';

type Action = Parameters<typeof global>[1];
const after = (...actions: Action[]) => ({
  global: actions.reduce(global, global(undefined, { type: 'start' })),
});

test('network and launch facts are what was last reported', () => {
  expect(getNetworkStatus(after())).toBeUndefined();
  expect(getNetworkStatus(after(networkStatusChange(true), networkStatusChange(false)))).toBe(false);
  expect(getIsMultiTenant(after())).toBe(true);
  expect(getIsMultiTenant(after(setIsMultiTenant(false)))).toBe(false);
  expect([getIsMultiTenant({}), getIsProductionBuild({})]).toEqual([true, true]);
});

test('a new alert replaces the one shown, and closing leaves nothing of it', () => {
  const shown = after(openDropDownAlert('Saved', true), openDropDownAlert('Not saved', undefined, 'error'));
  expect(getDropdownMessage(shown)).toBe('Not saved');
  expect(getDropDownWithHeader(shown)).toBe(false);
  expect(getDropDownType(shown)).toBe('error');
  expect(getIsDropDownVisible(shown)).toBe(true);
  expect(getDropDownType(after(openDropDownAlert('Saved', false, '')))).toBe('notification');
  expect(after(openDropDownAlert('Saved', true, 'error'), closeDropDownAlert())).toEqual(after());
});

test('a closed toast keeps its text, so that it can fade out', () => {
  const toast = {
    message: 'Saved',
    actionText: 'Show',
    svgIconName: 'Heart',
    onPressAction: { type: 'SHOW' },
  };
  expect(getBottomToast(after(openBottomToast(toast)))).toEqual({ isVisible: true, ...toast });
  expect(getBottomToast(after(openBottomToast(toast), closeBottomToast()))).toEqual({
    isVisible: false,
    ...toast,
  });
});
