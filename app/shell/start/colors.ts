// Colours of what is shown before a church brings its own.

export type Colors = Record<'page' | 'card' | 'line' | 'text' | 'quiet' | 'accent' | 'onAccent', string>;

const light: Colors = {
  page: '#eef1f4',
  card: '#ffffff',
  line: '#e2e7ec',
  text: '#14202b',
  quiet: '#566573',
  accent: '#0b6170',
  onAccent: '#ffffff',
};

const dark: Colors = {
  page: '#0e151b',
  card: '#1a242d',
  line: '#2b3843',
  text: '#f0f4f7',
  quiet: '#a3b1bd',
  accent: '#7fd3de',
  onAccent: '#0b2429',
};

export const colorsFor = (isDark: boolean) => (isDark ? dark : light);
