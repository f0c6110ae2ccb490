import { fromDayText } from './dateTexts';
import { fromSystemDate, toSystemDates } from './systemDates';
import type { DateChoice } from './types';

const SystemDate = Date;

const getOffset = (time: number, timeZone: string) => {
  const text = new Intl.DateTimeFormat('sv', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
  return SystemDate.parse(`${text.format(time).replace(' ', 'T')}Z`) - Math.floor(time / 1000) * 1000;
};

/** Hermes' dates: each year has the clock changes of 2026. */
function createHermesDate(timeZone: string) {
  const offsetAt = (time: number) => getOffset(new SystemDate(time).setUTCFullYear(2026), timeZone);
  const fromLocal = (time: number) => time - offsetAt(time - offsetAt(time));
  return class HermesDate extends SystemDate {
    constructor(...parts: number[]) {
      super(parts.length > 1 ? fromLocal(SystemDate.UTC(...(parts as [number, number]))) : parts[0]!);
    }
    private get local() {
      return new SystemDate(this.getTime() + offsetAt(this.getTime()));
    }
    override getFullYear = () => this.local.getUTCFullYear();
    override getMonth = () => this.local.getUTCMonth();
    override getDate = () => this.local.getUTCDate();
    override getHours = () => this.local.getUTCHours();
    override getMinutes = () => this.local.getUTCMinutes();
    override setFullYear = (...parts: [number]) =>
      this.setTime(fromLocal(this.local.setUTCFullYear(...parts)));
    override setHours = (...parts: [number]) => this.setTime(fromLocal(this.local.setUTCHours(...parts)));
  };
}

afterEach(() => {
  global.Date = SystemDate;
});

test.each([
  ['America/Los_Angeles', '1960-04-10'],
  ['America/Halifax', '1955-04-20'],
  ['Europe/Berlin', '1965-07-01'],
  ['Europe/Istanbul', '1990-01-15'],
  ['Asia/Singapore', '1960-01-01'],
  ['Pacific/Auckland', '1960-12-31'],
])(
  'in %s, the system’s pickers open at the day and time that the app means, and give them back',
  (zone, day) => {
    global.Date = createHermesDate(zone) as unknown as DateConstructor;
    const date: DateChoice = { label: '', value: fromDayText(day, new Date(2026, 0, 1)) };
    const time: DateChoice = { label: '', value: new Date(2001, 0, 15, 18, 0), mode: 'time' };
    const show = ({ value, timeZoneName = zone }: ReturnType<typeof toSystemDates>) =>
      new SystemDate(value.getTime() + getOffset(value.getTime(), timeZoneName)).toISOString();
    expect(show(toSystemDates(date))).toContain(day);
    expect(show(toSystemDates(time))).toContain('T18:00');
    for (const choice of [date, time]) {
      expect(fromSystemDate(new Date(toSystemDates(choice).value.getTime()), choice)).toEqual(choice.value);
    }
  },
);
