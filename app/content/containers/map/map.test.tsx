import { render, screen } from '@testing-library/react-native';
import { settled } from '@/app/lists/settled.fake';
import { startWithContent } from '@/app/storage/content/content.fake';
import { church as meadow } from '@/server/churches/meadow/church';
import { idOf } from '@/server/content/addresses';
import { contentFile } from '@/server/content/contentFile';
import { place, places } from '@/server/content/source';
import { findZoomRegion } from './findZoomRegion';
import { MapContainer } from './MapContainer';

const at = (latitude: number, longitude: number) => ({ latitude, longitude });
const region = (latitude: number, longitude: number, latitudeDelta: number, longitudeDelta: number) => ({
  ...at(latitude, longitude),
  latitudeDelta: expect.closeTo(latitudeDelta),
  longitudeDelta: expect.closeTo(longitudeDelta),
});

test.each([
  ['one place', [at(10, 20)], region(10, 20, 0.03, 0.03)],
  ['two places', [at(10, 20), at(12, 26)], region(11, 23, 2.03, 6.03)],
  ['both sides of the equator', [at(-5, 0), at(5, 2)], region(0, 1, 10.03, 2.03)],
  ['no place', [], region(0, 0, 0.03, 0.03)],
])('the map shows all of %s', (_, points, expected) => expect(findZoomRegion(points)).toEqual(expected));

const map = () => screen.UNSAFE_getByType('MapView' as never).props;

test('the places that have a point are on the map, and a press on their text opens them', async () => {
  const has = [place('Barn <b>', { at: [44, -64] }), place('Somewhere', {})];
  startWithContent(contentFile({ ...meadow, tabs: [places('Places', {}, has)] }, { now: new Date() }));
  const open = jest.fn();
  render(<MapContainer uuid={idOf('meadow', 'list', 'Places')} open={open} />);
  expect(map()).toMatchObject({ markers: [], region: undefined });
  await settled();
  const barn = { id: idOf('meadow', 'item', 'Barn <b>'), title: 'Barn <b>', latitude: 44, longitude: -64 };
  expect(map()).toMatchObject({ markers: [barn], region: { latitude: 44, longitude: -64 } });
  map().onCalloutPress(barn);
  expect(open).toHaveBeenCalledWith({ source: 'map', type: 'item', name: 'Barn <b>', uuid: barn.id });
});
