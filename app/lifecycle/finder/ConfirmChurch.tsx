// Shows the church that was found, and lets the user choose its campus and connect to it.
import { useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { flexStyles } from '@/app/design/tokens/flexStyles';
import { Fonts } from '@/app/design/tokens/fonts';
import type { Campus } from '@/app/storage/content/rows';
import { FingerprintStatus } from '@/app/tenant/names';
import type { Tenant } from '@/app/tenant/record';
import { motion } from '@/platform/ui/animation/motion';
import { CachedPicture } from '@/platform/ui/picture';
import { Text } from '@/platform/ui/text';
import { CampusSelection } from './CampusSelection';
import { ConfirmCloseButton } from './ConfirmCloseButton';
import { cardStyle, overshootCurve } from './cardStyle';
import { LoadingButton } from './keyword/LoadingButton';
import { OnboardingBottomButton } from './OnboardingBottomButton';
import { OnboardingTitle } from './OnboardingTitle';

interface Props {
  fingerprintStatus: FingerprintStatus;
  matchedTenant: Tenant | null;
  campuses: Campus[];
  selectedCampus?: Campus;
  selectCampus(campus: Campus): void;
  /** False when it hasn't come to anything. */
  activateTenant(): Promise<boolean>;
  connectToAnotherChurch(): void;
  navigation: { goBack(): void };
}

const fadeTime = 200;
const longestDescription = 140;

export function ConfirmChurch({
  fingerprintStatus,
  matchedTenant: church,
  campuses,
  selectedCampus,
  selectCampus,
  activateTenant,
  connectToAnotherChurch,
  navigation,
}: Props) {
  const [opacity] = useState(() => new Animated.Value(1));
  const isConnecting = useRef(false);
  if (!church) return null;

  const isMatched = fingerprintStatus === FingerprintStatus.MATCHED;
  const hasCampuses = campuses.length > 0;
  const title = hasCampuses ? 'Confirm church & campus' : 'Confirm your church';

  const fade = (toValue: number) =>
    Animated.timing(opacity, { toValue, duration: fadeTime, easing: overshootCurve, ...motion }).start();
  const whileNotConnecting =
    <Args extends unknown[]>(act: (...args: Args) => void) =>
    (...args: Args) => {
      if (!isConnecting.current) act(...args);
    };
  const connect = whileNotConnecting(() => {
    isConnecting.current = true;
    fade(0);
    setTimeout(async () => {
      if (await activateTenant()) return;
      isConnecting.current = false;
      fade(1);
    }, fadeTime);
  });

  return (
    <View style={cardStyle}>
      <ScrollView contentContainerStyle={flexStyles.flexGrow1}>
        <Animated.View style={[styles.corner, { opacity }]}>
          <ConfirmCloseButton
            hidden={isMatched}
            navigation={{ goBack: whileNotConnecting(navigation.goBack) }}
          />
        </Animated.View>
        <OnboardingTitle title={isMatched ? 'Is this your church?' : title} height={108} />
        <View style={styles.logoArea}>
          {church.fullLogoUrl ? (
            <CachedPicture
              accessibilityLabel={church.name}
              source={{ uri: church.fullLogoUrl }}
              resizeMode="contain"
              style={styles.logo}
            />
          ) : (
            <Text style={styles.name}>{church.name}</Text>
          )}
        </View>
        <Animated.View style={{ opacity }}>
          {!!church.description && <Text style={styles.description}>{shorten(church.description)}</Text>}
          <CampusSelection
            data={campuses}
            selectedCampus={selectedCampus}
            onSelect={whileNotConnecting(selectCampus)}
          />
          <LoadingButton
            title={isMatched ? 'Yes, it is' : 'Connect'}
            disabled={hasCampuses && !selectedCampus}
            onPress={connect}
          />
        </Animated.View>
      </ScrollView>
      <Animated.View style={{ opacity }}>
        <OnboardingBottomButton
          title="Connect to another church"
          onPress={whileNotConnecting(connectToAnotherChurch)}
        />
      </Animated.View>
    </View>
  );
}

const shorten = (text: string) =>
  text.length > longestDescription ? `${text.slice(0, longestDescription)}...` : text;

const styles = StyleSheet.create({
  logoArea: { minHeight: 68, alignItems: 'center', justifyContent: 'center', marginBottom: 26 },
  logo: { width: 210, height: 88 },
  name: {
    marginHorizontal: 20,
    fontSize: Fonts.size.largerPlus,
    textAlign: 'center',
    color: Colors.GREY_DARK_300,
  },
  description: {
    marginHorizontal: 20,
    marginBottom: 20,
    fontSize: Fonts.size.normal,
    textAlign: 'center',
    color: Colors.GREY_DARK_200,
  },
  corner: { position: 'absolute', zIndex: 1, top: 0, left: 0 },
});
