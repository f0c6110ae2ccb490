// List of the church's push categories, each with a checkbox.
import { useEffect } from 'react';
import { View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { useAppDispatch, useAppSelector } from '@/app/core/store/hooks';
import { ActionButton } from '@/app/design/buttons/ActionButton';
import type { Settings } from '@/app/design/church/settings';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { LoadedList } from '@/app/lists/LoadedList';
import type { RowProps } from '@/app/lists/rows/rowProps';
import { SelectionListItem } from '@/app/lists/rows/SelectionListItem';
import { useContainerRows } from '@/app/lists/useContainerRows';
import { PushFetch } from '@/app/messages/categories/PushFetch';
import {
  getPushCategoriesExcluded,
  getPushNotificationStatus,
  PushNotificationStatus,
  save,
  saveIfChanged,
  togglePushCategory,
} from '@/app/messages/categories/pushCategories';
import { Disabled } from '@/app/messages/push/Disabled';
import { Request } from '@/app/messages/push/Request';
import { checkIOSPermissions } from '@/app/messages/push/registration';
import type { PushCategory } from '@/app/storage/content/rows';
import { useIsScreenFocused } from '@/lib/hooks/useIsScreenFocused';
import { useMount } from '@/lib/hooks/useMount';
import { DeviceUtil } from '@/platform/device';
import { getShowPushCategoriesSelectorOnStartup } from './onboardingDue';
import { selectPushCategories, submitOnboarding } from './submitOnboarding';

interface Props {
  settings: Settings;
  hideActionButton?: boolean;
}

export function PushCategoryContainer(props: Props) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(getPushNotificationStatus);
  const appPrimaryColor = useAppSelector(getAppPrimaryColor);
  // Elsewhere the registration has asked.
  useMount(() => {
    if (DeviceUtil.os === 'ios') void dispatch(checkIOSPermissions());
  });
  // Also when the user leaves without "DONE", such as for another tab.
  const isFocused = useIsScreenFocused();
  useEffect(() => (isFocused ? () => void dispatch(saveIfChanged()) : undefined), [dispatch, isFocused]);
  switch (status) {
    case PushNotificationStatus.ON:
      return <Chooser {...props} appPrimaryColor={appPrimaryColor} />;
    case PushNotificationStatus.OFF:
      return <Disabled appPrimaryColor={appPrimaryColor} />;
    default:
      return <Request />;
  }
}

function CategoryRow({ route, ...row }: RowProps & PushCategory) {
  const selected = useAppSelector(state => !getPushCategoriesExcluded(state).includes(row.uuid));
  return <SelectionListItem {...row} route={{ ...route, uuid: row.uuid, selected }} />;
}

function Chooser({
  settings,
  hideActionButton = false,
  appPrimaryColor,
}: Props & { appPrimaryColor: string }) {
  const dispatch = useAppDispatch();
  const isOnboarding = useAppSelector(getShowPushCategoriesSelectorOnStartup);
  const submit = () => {
    void dispatch(save());
    void dispatch(isOnboarding ? submitOnboarding() : selectPushCategories());
  };
  return (
    <View style={flexStyles.flex1}>
      <LoadedList
        {...useContainerRows(PushFetch)}
        settings={settings}
        rowTemplate={CategoryRow}
        onRowPress={({ uuid }) => dispatch(togglePushCategory(uuid))}
      />
      {!hideActionButton && (
        <ActionButton
          fullWidth
          label="DONE"
          backgroundColor={featureFlags.DARK_MODE() ? undefined : appPrimaryColor}
          onPress={submit}
        />
      )}
    </View>
  );
}
