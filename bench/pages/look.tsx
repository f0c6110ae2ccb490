// Browser side of the component benchmark: shared components and their bare equivalents. Each export returns
// milliseconds.
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';
import { Animated, ScrollView, View } from 'react-native';
import { initialNavigationSettings } from '@/app/design/church/bars';
import { Settings } from '@/app/design/church/settings';
import { listGlyphs } from '@/app/design/icons/glyphs';
import { Icon } from '@/app/design/icons/Icon';
import { allOutlines, outlineOf } from '@/app/design/icons/outlines';
import { RowChevron } from '@/app/design/lists/RowChevron';
import { BottomSheet } from '@/app/design/sheets/BottomSheet';
import { STANDARD_CURVE } from '@/app/design/sheets/standardCurve';
import { getDarkTheme, getDefaultTheme, type Theme } from '@/app/design/theme/theme';
import { AppThemeContext, useThemedStyles } from '@/app/design/theme/useTheme';
import { ListRow } from '@/app/lists/rows/ListRow';
import { listRowStyles } from '@/app/lists/rows/listRowStyles';
import { frame, newScreen, slowFrames } from '@/bench/support/inPage';
import { fakeData } from '@/catalogue/mock-graphql/fakeData';
import { motion } from '@/platform/ui/animation/motion';
import { Drawing } from '@/platform/ui/drawing';
import { Text } from '@/platform/ui/text';

/**
 * Compares shared components with barer equivalents: 300 icons with direct drawings, and a sliding
 * sheet with a sliding view. It also times 200 rows in a first theme and after a change of theme.
 * What stands still goes through `timeToRender`, which needs the root that `emptyPage` has made,
 * while what moves returns the result of `slowFrames`. The root and the counter of style sheets
 * are shared, so measurements have to run one after another.
 */
const painted = () => frame().then(() => new Promise(resolve => setTimeout(resolve)));

let root: Root | undefined;

async function emptyPage() {
  // The old tree is taken down and the new screen painted here, so that neither is counted in the
  // measurement that follows.
  root?.unmount();
  root = createRoot(newScreen());
  await painted();
}

/** Until the browser has laid it out. */
function timeToRender(content: ReactNode): number {
  const begun = performance.now();
  // React finishes rendering and changes the page before `flushSync` returns. A plain `render`
  // would only be scheduled, and the clock would stop too early.
  flushSync(() => root!.render(content));
  // Reading a rectangle forces the browser to do the pending layout now, which brings its cost
  // into the measured time.
  document.body.firstElementChild!.getBoundingClientRect();
  return performance.now() - begun;
}

const color = '#1B7F5C';
const tinted = { color };
const names = listGlyphs()
  .slice(0, 300)
  .map(([name]) => name);

async function renderGlyphs(renderGlyph: (glyph: { name: string; path: string }) => ReactNode) {
  // The outlines are loaded before the clock starts, because the paths are looked up synchronously
  // in the next step and loading should not count as rendering.
  await allOutlines.preload();
  const glyphs = names.map(name => ({ name, path: outlineOf(name, 'streamline-outline')! }));
  await emptyPage();
  const time = timeToRender(
    <View style={{ flex: 1, flexDirection: 'row', flexWrap: 'wrap' }}>{glyphs.map(renderGlyph)}</View>,
  );
  const rendered = [...document.querySelectorAll('path')].map(path => path.getAttribute('d'));
  // Paths are compared by their place in the document, so a missing, different or misplaced one
  // throws. Without this, icons that draw nothing would pass as fast ones. Further paths after the
  // expected ones are not noticed.
  if (glyphs.some(({ path }, place) => rendered[place] !== path)) throw new Error('Some glyphs are missing');
  return time;
}

export const icons = () => renderGlyphs(({ name }) => <Icon key={name} name={name} style={tinted} />);

export const bareDrawings = () =>
  renderGlyphs(({ name, path }) => (
    <Drawing
      key={name}
      width={24}
      height={24}
      viewBox="0 0 512 512"
      shapes={[{ type: 'path', d: path, fill: color }]}
    />
  ));

let sheetsMade = 0;

/**
 * Counts how often the row styles are made. It stands outside `Row` so that all rows hand the same
 * function to `useThemedStyles`; one created during rendering would differ from row to row, and
 * they could not share a sheet.
 */
function countedRowStyles(theme: Theme) {
  sheetsMade += 1;
  return listRowStyles(theme);
}

function Row({ title }: { title: string }) {
  const styles = useThemedStyles(countedRowStyles);
  return (
    <ListRow rowHeight={72}>
      <View style={styles.text}>
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.secondaryText}>Sundays at 10 am</Text>
      </View>
      <RowChevron containerStyle={styles.rowIndicatorContainer} />
    </ListRow>
  );
}

const titles = Array.from({ length: 200 }, (_, place) => `Group ${place + 1}`);

/**
 * Made once, so both themes render the very same element. React skips an unchanged element, and a
 * new theme therefore renders again just the components that read it from the context.
 */
const rows = (
  <ScrollView>
    {titles.map(title => (
      <Row key={title} title={title} />
    ))}
  </ScrollView>
);

function renderRows(makeTheme: typeof getDefaultTheme) {
  const theme = makeTheme(initialNavigationSettings, new Settings());
  sheetsMade = 0;
  const time = timeToRender(<AppThemeContext value={theme}>{rows}</AppThemeContext>);
  // The 200 rows have to share one sheet. A count of 200 would mean that each row made its own,
  // and 0 that no sheet was made for this theme.
  if (sheetsMade !== 1) throw new Error(`One theme has made ${sheetsMade} style sheets for its rows`);
  return time;
}

export async function newRows() {
  await emptyPage();
  return renderRows(getDefaultTheme);
}

export async function rowsInAnotherTheme() {
  // The time of this first render is dropped. Its rows stay mounted in the same root, so the
  // second render measures an update instead of a new tree.
  await newRows();
  await painted();
  return renderRows(getDarkTheme);
}

const slideTime = 500;
const longText = fakeData.paragraphs(10).join('\n\n');

export async function slidingSheet() {
  await emptyPage();
  // Watching starts before the sheet is rendered, so the frames in which it is mounted count too.
  const frames = slowFrames(slideTime);
  root!.render(
    <BottomSheet isOpen title="Title" color={color} onDone={() => {}}>
      <Text>{longText}</Text>
    </BottomSheet>,
  );
  const slowest = await frames;
  if (!document.querySelector('[role="dialog"]')) throw new Error('No sheet has come');
  return slowest;
}

export async function slidingView() {
  await emptyPage();
  const offset = new Animated.Value(600);
  const frames = slowFrames(slideTime);
  root!.render(
    <Animated.View style={{ flex: 1, backgroundColor: color, transform: [{ translateY: offset }] }} />,
  );
  // The view starts 600 pixels down and reaches 0 after 500 milliseconds, which is also how long
  // the frames are watched.
  Animated.timing(offset, { toValue: 0, duration: slideTime, easing: STANDARD_CURVE, ...motion }).start();
  return frames;
}
