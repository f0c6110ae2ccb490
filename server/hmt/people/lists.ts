// Reference lists that are the same in every church.
import type { CountryRecord, MobileCarrier, NamedRecord } from '@/hmt/core/apiTypes/records';

const numbered = (names: string[]): NamedRecord[] => names.map((name, index) => ({ id: index + 1, name }));

export const meetDays = numbered([
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
]);

export const meetTimes = numbered(['Morning', 'Afternoon', 'Evening']);

/** The entries for a time such as Monday, 1, at "19:00". */
export const meetingOf = ({ weekday, time }: { weekday: number; time: string }) => ({
  meetDay: meetDays[weekday % 7]!,
  meetTime: meetTimes[time < '12' ? 0 : time < '17' ? 1 : 2]!,
});

const countryNames = {
  AU: 'Australia',
  BE: 'Belgium',
  BR: 'Brazil',
  CA: 'Canada',
  CH: 'Switzerland',
  DE: 'Germany',
  DK: 'Denmark',
  FI: 'Finland',
  FR: 'France',
  GB: 'United Kingdom',
  GT: 'Guatemala',
  IE: 'Ireland',
  IN: 'India',
  IS: 'Iceland',
  KE: 'Kenya',
  LV: 'Latvia',
  MX: 'Mexico',
  NG: 'Nigeria',
  NO: 'Norway',
  NZ: 'New Zealand',
  PH: 'Philippines',
  PR: 'Puerto Rico',
  SE: 'Sweden',
  SG: 'Singapore',
  US: 'United States',
  ZA: 'South Africa',
};

export const countries: CountryRecord[] = Object.entries(countryNames).map(([isoCode, displayName]) => ({
  isoCode,
  displayName,
}));

export const mobileCarriers: MobileCarrier[] = [
  ...numbered(['Bluewater Mobile', 'Cabot Wireless', 'Northline']).map(it => ({ ...it, major: true })),
  ...[
    { id: 4, name: 'Gannet Mobile' },
    { id: 5, name: 'Spruce Cellular' },
    { id: 6, name: 'Tidewire' },
  ].map(it => ({ ...it, major: false })),
];
