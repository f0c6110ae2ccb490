import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { lazyIllustration } from '@/app/artwork/lazyIllustration';
import { featureFlags } from '@/app/core/config/flags';
import type { Theme } from '@/app/design/theme/theme';
import { useThemedStyles } from '@/app/design/theme/useTheme';
import { getFontStyleForWeight } from '@/app/design/tokens/fontStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { OnboardingStep } from '@/app/lifecycle/onboarding/onboardingStep';
import type { ScreenNavigation } from '@/app/navigation/routes';
import type { Campus } from '@/app/storage/content/rows';
import { ListCell } from '@/platform/ui/focus';
import { Text } from '@/platform/ui/text';
import { CampusOption } from './CampusOption';
import { OnboardingNavButton } from './OnboardingNavButton';
import { onboardingStepStyles } from './onboardingStepStyles';

const CampusChoiceIllustration = lazyIllustration(
  () => import('@/app/artwork/illustrations/CampusChoiceIllustration'),
);

export interface CampusSelectorProps extends Partial<OnboardingStep> {
  isFullScreen?: boolean;
  navigation?: Pick<ScreenNavigation, 'navigate'>;
  titleText?: string;
  subtitleText?: string;
}

interface Props extends CampusSelectorProps {
  campuses: Campus[];
  /** The choice to start with. */
  selectedCampus?: Campus;
  appPrimaryColor: string;
  submitCampus(campus: Campus, isFinal: boolean): void;
}

/** Campus list with a confirm button; a selection applies only when the button is pressed. */
export function CampusSelector({
  campuses,
  selectedCampus,
  appPrimaryColor,
  submitCampus,
  screenIndex,
  screens,
  nextScreen,
  isFinalScreen = true,
  isFullScreen = false,
  navigation,
  titleText,
  subtitleText,
}: Props) {
  const [selection, select] = useState(selectedCampus);
  const submit = () => {
    if (!selection) return;
    if (nextScreen) navigation?.navigate(nextScreen);
    submitCampus(selection, isFinalScreen);
  };
  return (
    <View
      style={[onboardingStepStyles.container, isFullScreen && onboardingStepStyles.fullScreenContainer]}
      testID="campusSelector"
    >
      <Header title={titleText} subtitle={subtitleText} appPrimaryColor={appPrimaryColor} />
      <View accessibilityRole="radiogroup" style={onboardingStepStyles.listContainer}>
        <FlashList
          CellRendererComponent={ListCell}
          contentContainerStyle={listContentStyle}
          data={campuses}
          extraData={selection?.uuid}
          keyExtractor={({ uuid }) => uuid}
          renderItem={({ item, index }) => (
            <CampusOption
              index={index}
              name={item.name}
              description={item.description}
              showCheck={item.uuid === selection?.uuid}
              onPress={() => select(item)}
              appPrimaryColor={appPrimaryColor}
            />
          )}
        />
      </View>
      <OnboardingNavButton
        screenIndex={screenIndex}
        screens={screens}
        submitButtonText={isFinalScreen ? 'DONE' : 'NEXT'}
        disabled={!selection}
        onPressNext={submit}
        appPrimaryColor={appPrimaryColor}
      />
    </View>
  );
}

const isIllustrated = featureFlags.APP_UI_REFRESH() && featureFlags.DARK_MODE();

interface HeaderProps {
  title?: string;
  subtitle?: string;
  appPrimaryColor: string;
}

function Header({ title, subtitle, appPrimaryColor }: HeaderProps) {
  const styles = useThemedStyles(campusSelectorStyles);
  if (!title && !subtitle) return null;
  return (
    <View style={[styles.header, !title && styles.lowHeader]}>
      {!!title &&
        (isIllustrated ? (
          <CampusChoiceIllustration appPrimaryColor={appPrimaryColor} size={116} />
        ) : (
          <Text role="heading" aria-level={1} style={styles.title}>
            {title}
          </Text>
        ))}
      {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
    </View>
  );
}

/** The last campus can be scrolled out of the fade above the dots. */
const listContentStyle = { paddingBottom: 32 };

const campusSelectorStyles = ({ themeColors: { text } }: Theme) =>
  StyleSheet.create({
    header: { alignItems: 'center', gap: 10, paddingHorizontal: 20, paddingVertical: 30 },
    lowHeader: { paddingVertical: 16 },
    title: {
      ...getFontStyleForWeight(Fonts.weight.light),
      textAlign: 'center',
      fontSize: Fonts.size.largest,
      color: text.primary,
    },
    subtitle: {
      textAlign: 'center',
      fontSize: Fonts.size.normal,
      color: text.secondary,
    },
  });
