import { featureFlags } from '@/app/core/config/flags';
import {
  closeDropDownAlert,
  getDropDownType,
  getDropDownWithHeader,
  getDropdownMessage,
  getIsDropDownVisible,
} from '@/app/core/store/global';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryBackgroundColor, getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { useSafeArea } from '@/platform/ui/safeArea';
import { DropdownAlert } from './DropdownAlert';

const getBackground = featureFlags.DARK_MODE() ? getAppPrimaryBackgroundColor : getAppPrimaryColor;

/** The app-wide dropdown alert, which any feature opens through the store. */
export function DropdownAlertContainer() {
  const dispatch = useAppDispatch();
  const { top } = useSafeArea();
  return (
    <DropdownAlert
      bgColor={useAppSelector(getBackground)}
      message={useAppSelector(getDropdownMessage)}
      type={useAppSelector(getDropDownType)}
      isVisible={useAppSelector(getIsDropDownVisible)}
      withHeader={useAppSelector(getDropDownWithHeader)}
      topSafeAreaInset={featureFlags.EDA_PHASE_1() ? top : 0}
      onClose={() => dispatch(closeDropDownAlert())}
    />
  );
}
