import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import {
  getPushCategoriesExcluded,
  getPushNotificationStatus,
  togglePushCategory,
} from '@/app/messages/categories/pushCategories';
import { getActiveTenantPushCategories, getTenantPushCategoriesBySubscription } from '@/app/tenant/tenant';
import { PushCategoriesOnboarding, type PushCategoriesStepProps } from './PushCategoriesOnboarding';
import { submitPushCategoryExclusions } from './submitOnboarding';

export function PushCategoriesOnboardingContainer(step: PushCategoriesStepProps) {
  const dispatch = useAppDispatch();
  const allPushCategories = useAppSelector(getActiveTenantPushCategories);
  const pushNotificationStatus = useAppSelector(getPushNotificationStatus);
  const pushCategorySubscriptions = useAppSelector(getTenantPushCategoriesBySubscription);
  const excludedCategories = useAppSelector(getPushCategoriesExcluded);
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  // Without a church.
  if (!allPushCategories) return null;
  return (
    <PushCategoriesOnboarding
      {...step}
      pushNotificationStatus={pushNotificationStatus}
      allPushCategories={allPushCategories}
      pushCategorySubscriptions={pushCategorySubscriptions}
      excludedCategories={excludedCategories}
      appPrimaryColor={appPrimaryColor}
      togglePushCategory={uuid => dispatch(togglePushCategory(uuid))}
      submitPushCategoryExclusions={(categories, isFinal) =>
        void dispatch(submitPushCategoryExclusions(categories, isFinal))
      }
    />
  );
}
