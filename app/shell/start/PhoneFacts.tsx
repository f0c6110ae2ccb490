// What the first screen shows: how fast recordings play, and which phone the app runs on.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Device } from '../../../platform/device/types';
import { Text } from '../../../platform/text';
import { TouchableOpacity } from '../../../platform/touch';
import { type Colors, colorsFor } from './colors';
import type { HostReport } from './hostReports';

const rates = [0.5, 1, 1.5, 2];

const buildNames: Record<string, string | undefined> = {
  '.env': 'Development',
  '.env.cat': 'CAT',
  '.env.sandbox': 'Sandbox',
  '.env.production': 'Production',
};

interface Props {
  rate: number;
  onChooseRate(rate: number): void;
  phone: Pick<Device, 'os' | 'systemVersion'>;
  envFile: string;
  isDarkModeFlagOn: boolean;
  /** Absent until the phone has told. */
  isOnline?: boolean;
  /** Absent until the host has reported something. */
  lastReport?: HostReport;
  isDark: boolean;
}

export function PhoneFacts(props: Props) {
  const { rate, onChooseRate, phone, envFile, isDarkModeFlagOn, isOnline, lastReport, isDark } = props;
  const colors = colorsFor(isDark);
  const connection = isOnline === undefined ? 'Checking…' : isOnline ? 'Online' : 'Offline';

  return (
    <ScrollView style={{ backgroundColor: colors.page }} contentContainerStyle={styles.page}>
      <Text role="heading" aria-level={1} style={[styles.title, { color: colors.text }]}>
        Welcome
      </Text>

      <Section title="Playback speed" colors={colors}>
        <View
          role="radiogroup"
          aria-label="Playback speed"
          style={[styles.rates, { backgroundColor: colors.page }]}
        >
          {rates.map(choice => (
            <RateChoice
              key={choice}
              rate={choice}
              isChosen={choice === rate}
              onChoose={() => onChooseRate(choice)}
              colors={colors}
            />
          ))}
        </View>
        <Text style={[styles.hint, styles.note, { color: colors.quiet }]}>
          Stays as you leave it, also after a restart.
        </Text>
      </Section>

      <Section title="This phone" colors={colors}>
        <Fact
          name="System"
          value={`${phone.os === 'ios' ? 'iOS' : 'Android'} ${phone.systemVersion}`}
          colors={colors}
        />
        <Fact name="Build" value={buildNames[envFile] ?? envFile} colors={colors} />
        <Fact name="DARK_MODE" value={isDarkModeFlagOn ? 'On' : 'Off'} colors={colors} />
        <Fact name="Network" value={connection} colors={colors} isLive />
        {isOnline === false && (
          <Text style={[styles.hint, styles.note, { color: colors.quiet }]}>
            You can go on: what you change here is kept on this phone.
          </Text>
        )}
      </Section>

      <Section title="Last report" colors={colors}>
        <View aria-live="polite">
          {lastReport ? (
            <>
              <Text style={[styles.report, { color: colors.text }]}>{lastReport.title}</Text>
              {lastReport.details.map(([name, value]) => (
                <Fact key={name} name={name} value={value} colors={colors} />
              ))}
            </>
          ) : (
            <Text style={[styles.hint, { color: colors.quiet }]}>
              Nothing yet. Links, notifications and messages show up here when they arrive.
            </Text>
          )}
        </View>
      </Section>
    </ScrollView>
  );
}

function Section({ title, colors, children }: { title: string; colors: Colors; children: ReactNode }) {
  return (
    <View role="region" aria-label={title} style={[styles.section, { backgroundColor: colors.card }]}>
      <Text role="heading" aria-level={2} style={[styles.sectionTitle, { color: colors.text }]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

interface FactProps {
  name: string;
  value: string;
  colors: Colors;
  /** Read aloud when it changes. */
  isLive?: boolean;
}

function Fact({ name, value, colors, isLive }: FactProps) {
  return (
    <View aria-live={isLive ? 'polite' : undefined} style={[styles.fact, { borderTopColor: colors.line }]}>
      <Text style={[styles.factName, { color: colors.quiet }]}>{name}</Text>
      <Text style={[styles.factValue, { color: colors.text }]}>{value}</Text>
    </View>
  );
}

interface RateChoiceProps {
  rate: number;
  isChosen: boolean;
  onChoose(): void;
  colors: Colors;
}

function RateChoice({ rate, isChosen, onChoose, colors }: RateChoiceProps) {
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={`${rate}×`}
      onPress={onChoose}
      style={[styles.rate, isChosen && { backgroundColor: colors.accent }]}
    >
      <Text style={[styles.rateText, { color: isChosen ? colors.onAccent : colors.text }]}>{rate}×</Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  page: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingHorizontal: 16,
    paddingTop: 56,
    paddingBottom: 40,
    gap: 16,
  },
  title: { fontSize: 32, fontWeight: '700', paddingHorizontal: 4 },
  section: { borderRadius: 16, padding: 16 },
  sectionTitle: { fontSize: 18, fontWeight: '600', marginBottom: 12 },
  rates: { flexDirection: 'row', borderRadius: 12, padding: 4, gap: 4 },
  rate: {
    flex: 1,
    minHeight: 44,
    minWidth: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
  },
  rateText: { fontSize: 16, fontWeight: '600' },
  hint: { fontSize: 14, lineHeight: 20 },
  note: { marginTop: 10 },
  report: { fontSize: 16, fontWeight: '600', marginBottom: 12 },
  fact: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 16,
    paddingVertical: 11,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  factName: { fontSize: 16 },
  factValue: { fontSize: 16, flexShrink: 1 },
});
