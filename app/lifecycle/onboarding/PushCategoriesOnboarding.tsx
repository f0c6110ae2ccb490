// Onboarding step in which the user selects push categories.

import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { featureFlags } from '@/app/core/config/flags';
import { Icon } from '@/app/design/icons/Icon';
import { IconType } from '@/app/design/icons/iconType';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import { OnboardingNavButton } from '@/app/lifecycle/campus/OnboardingNavButton';
import { LIST_MARGIN_HORIZONTAL, onboardingStepStyles } from '@/app/lifecycle/campus/onboardingStepStyles';
import { PushCategoryOption } from '@/app/messages/categories/PushCategoryOption';
import type { PushNotificationStatus } from '@/app/messages/categories/pushCategories';
import { Disabled } from '@/app/messages/push/Disabled';
import { Request } from '@/app/messages/push/Request';
import type { ScreenNavigation } from '@/app/navigation/routes';
import type { TenantPushCategory } from '@/app/tenant/record';
import { Text } from '@/platform/ui/text';
import { TouchableOpacity } from '@/platform/ui/touch';
import type { OnboardingStep } from './onboardingStep';

export interface PushCategoriesStepProps extends Partial<OnboardingStep> {
  navigation: Pick<ScreenNavigation, 'navigate'>;
  isFullScreen?: boolean;
}

interface Props extends PushCategoriesStepProps {
  pushNotificationStatus: PushNotificationStatus;
  allPushCategories: TenantPushCategory[];
  pushCategorySubscriptions: { optional: TenantPushCategory[]; defaultSubscriptions: TenantPushCategory[] };
  /** Uuids. */
  excludedCategories: string[];
  appPrimaryColor: string;
  togglePushCategory(uuid: string): void;
  submitPushCategoryExclusions(categories: TenantPushCategory[], isFinal: boolean): void;
}

export function PushCategoriesOnboarding({
  screenIndex,
  screens,
  nextScreen,
  isFinalScreen = true,
  navigation,
  isFullScreen = false,
  pushNotificationStatus,
  allPushCategories,
  excludedCategories,
  appPrimaryColor,
  submitPushCategoryExclusions,
  ...choices
}: Props) {
  const submit = () => {
    if (allPushCategories.length === 0) return;
    if (nextScreen) navigation.navigate(nextScreen);
    const excluded = allPushCategories.filter(({ uuid }) => excludedCategories.includes(uuid));
    submitPushCategoryExclusions(excluded, isFinalScreen);
  };
  const bodies: Record<PushNotificationStatus, ReactNode> = {
    INIT: <Request />,
    OFF: <Disabled appPrimaryColor={appPrimaryColor} />,
    ON: (
      <Choices
        {...choices}
        excludedCategories={excludedCategories}
        appPrimaryColor={appPrimaryColor}
        onEdit={() => navigation.navigate('PushCategorySelection')}
      />
    ),
  };
  return (
    <View
      style={[onboardingStepStyles.container, isFullScreen && onboardingStepStyles.fullScreenContainer]}
      testID="pushCategoriesContainer"
    >
      <View style={onboardingStepStyles.listContainer}>{bodies[pushNotificationStatus]}</View>
      <OnboardingNavButton
        screenIndex={screenIndex}
        screens={screens}
        submitButtonText={isFinalScreen ? 'DONE' : 'NEXT'}
        onPressNext={submit}
        appPrimaryColor={appPrimaryColor}
      />
    </View>
  );
}

type ChoicesProps = Pick<
  Props,
  'pushCategorySubscriptions' | 'excludedCategories' | 'appPrimaryColor' | 'togglePushCategory'
> & { onEdit(): void };

function Choices({
  pushCategorySubscriptions: { optional, defaultSubscriptions },
  excludedCategories,
  appPrimaryColor,
  togglePushCategory,
  onEdit,
}: ChoicesProps) {
  const styles = useThemedStyles(createStyles);
  return (
    <ScrollView contentContainerStyle={styles.choices}>
      {optional.length > 0 && <Heading text="Which notifications would you like to receive?" />}
      {optional.map(({ uuid, name }) => (
        <PushCategoryOption
          key={uuid}
          name={name}
          showCheck={!excludedCategories.includes(uuid)}
          subscribedByDefault={false}
          onPress={() => togglePushCategory(uuid)}
          appPrimaryColor={appPrimaryColor}
        />
      ))}
      {defaultSubscriptions.length > 0 && (
        <View style={styles.withEdit}>
          <Heading text="Your enabled push notifications" />
          <TouchableOpacity accessibilityRole="button" onPress={onEdit} style={styles.edit}>
            <Text style={[styles.editText, { color: appPrimaryColor }]}>Edit</Text>
            <Icon name="ui-arrow-right" iconType={IconType.UI} size={14} style={{ color: appPrimaryColor }} />
          </TouchableOpacity>
        </View>
      )}
      {defaultSubscriptions.map(({ uuid, name }) => (
        <PushCategoryOption
          key={uuid}
          name={name}
          showCheck
          subscribedByDefault
          onPress={() => {}}
          appPrimaryColor={appPrimaryColor}
        />
      ))}
    </ScrollView>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" aria-level={2} style={useThemedStyles(createStyles).heading}>
    {text}
  </Text>
);

const sideMargin = featureFlags.APP_UI_REFRESH() ? LIST_MARGIN_HORIZONTAL : 0;

const createStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    /** The last row can be scrolled out of the fade above the dots. */
    choices: { paddingHorizontal: sideMargin, paddingBottom: 32 },
    heading: {
      ...getFontStyleForWeight(Fonts.weight.medium),
      flexShrink: 1,
      paddingHorizontal: LIST_MARGIN_HORIZONTAL - sideMargin,
      paddingTop: 24,
      paddingBottom: 12,
      fontSize: Fonts.size.normal,
      color: text.primary,
    },
    withEdit: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
    edit: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 16 },
    editText: { fontSize: Fonts.size.normal },
  });
