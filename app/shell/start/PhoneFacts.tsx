// What the first screen shows: how fast recordings play, how a church dresses the app, and which phone it runs on.
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Device } from '../../../platform/device/types';
import { useSafeArea } from '../../../platform/safeArea';
import { Text } from '../../../platform/text';
import { ActionButton } from '../../design/buttons/ActionButton';
import { churchLooks } from '../../design/church/looks';
import type { Theme } from '../../design/theme/theme';
import { useThemedStyles } from '../../design/theme/useTheme';
import { Fonts } from '../../design/tokens/fonts';
import { Choices } from './Choices';
import type { HostReport } from './hostReports';
import { Fact, Hint, Section } from './Section';

const rates = [0.5, 1, 1.5, 2];

type ChurchLook = keyof typeof churchLooks;
const looks = Object.keys(churchLooks) as ChurchLook[];

const buildNames: Record<string, string | undefined> = {
  '.env': 'Development',
  '.env.cat': 'CAT',
  '.env.sandbox': 'Sandbox',
  '.env.production': 'Production',
};

interface Props {
  rate: number;
  onChooseRate(rate: number): void;
  look: ChurchLook;
  onChooseLook(look: ChurchLook): void;
  onAlert(): void;
  phone: Pick<Device, 'os' | 'systemVersion'>;
  envFile: string;
  isDarkModeFlagOn: boolean;
  /** Absent until the phone has told. */
  isOnline?: boolean;
  /** Absent until the host has reported something. */
  lastReport?: HostReport;
}

export function PhoneFacts(props: Props) {
  const { rate, onChooseRate, look, onChooseLook, onAlert } = props;
  const { phone, envFile, isDarkModeFlagOn, isOnline, lastReport } = props;
  const styles = useThemedStyles(createStyles);
  const { top, bottom } = useSafeArea();
  const connection = isOnline === undefined ? 'Checking…' : isOnline ? 'Online' : 'Offline';

  return (
    <View style={styles.screen}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <Text role="heading" aria-level={1} style={styles.title}>
          Welcome
        </Text>
      </View>
      <ScrollView contentContainerStyle={[styles.page, { paddingBottom: 24 + bottom }]}>
        <Section title="Playback speed">
          <Choices
            title="Playback speed"
            choices={rates}
            chosen={rate}
            perLine={4}
            nameOf={choice => `${choice}×`}
            onChoose={onChooseRate}
          />
          <Hint text="Stays as you leave it, also after a restart." />
        </Section>

        <Section title="Church">
          <Choices title="Church" choices={looks} chosen={look} perLine={2} onChoose={onChooseLook} />
          <ActionButton label="Alert" onPress={onAlert} containerStyle={styles.button} />
        </Section>

        <Section title="This phone">
          <Fact name="System" value={`${phone.os === 'ios' ? 'iOS' : 'Android'} ${phone.systemVersion}`} />
          <Fact name="Build" value={buildNames[envFile] ?? envFile} />
          <Fact name="DARK_MODE" value={isDarkModeFlagOn ? 'On' : 'Off'} />
          <Fact name="Network" value={connection} isLive />
          {isOnline === false && <Hint text="You can go on: what you change here is kept on this phone." />}
        </Section>

        <Section title="Last report">
          <View aria-live="polite" style={styles.report}>
            {lastReport ? (
              <>
                <Text style={styles.reportTitle}>{lastReport.title}</Text>
                {lastReport.details.map(([name, value]) => (
                  <Fact key={name} name={name} value={value} />
                ))}
              </>
            ) : (
              <Hint text="Nothing yet. Links, notifications and messages show up here when they arrive." />
            )}
          </View>
        </Section>
      </ScrollView>
    </View>
  );
}

const createStyles = ({ themeColors: { background, text } }: Theme) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: background.default },
    bar: { backgroundColor: background.navigationBar },
    title: {
      paddingVertical: 12,
      textAlign: 'center',
      fontSize: Fonts.size.largePlus,
      fontWeight: Fonts.weight.semibold,
      color: text.navigationBar,
    },
    page: {
      width: '100%',
      maxWidth: 560,
      alignSelf: 'center',
      gap: 16,
      paddingTop: 16,
      paddingHorizontal: 16,
    },
    button: { marginTop: 4 },
    report: { gap: 12 },
    reportTitle: { fontSize: Fonts.size.normal, fontWeight: Fonts.weight.semibold, color: text.primary },
  });
