import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { submitCampus } from '@/app/lifecycle/onboarding/submitOnboarding';
import { getAllCampusesSorted, getSelectedCampus } from '@/app/tenant/campus';
import { getActiveTenant } from '@/app/tenant/tenant';
import { CampusSelector, type CampusSelectorProps } from './CampusSelector';

/** Screen on which the user selects their campus: in onboarding, in the settings, or as content. */
export function CampusSelectorScreen({
  screenIndex,
  screens,
  nextScreen,
  isFinalScreen,
  isFullScreen,
  navigation,
  titleText,
  subtitleText,
}: CampusSelectorProps) {
  const dispatch = useAppDispatch();
  const campuses = useAppSelector(getAllCampusesSorted);
  const selectedCampus = useAppSelector(getSelectedCampus);
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  const hasChurch = useAppSelector(state => Boolean(getActiveTenant(state)));
  if (!hasChurch) return null;
  return (
    <CampusSelector
      screenIndex={screenIndex}
      screens={screens}
      nextScreen={nextScreen}
      isFinalScreen={isFinalScreen}
      isFullScreen={isFullScreen}
      navigation={navigation}
      titleText={titleText}
      subtitleText={subtitleText}
      campuses={campuses}
      selectedCampus={selectedCampus}
      appPrimaryColor={appPrimaryColor}
      submitCampus={(campus, isFinal) => void dispatch(submitCampus(campus, isFinal))}
    />
  );
}
