import { checkEntityAction, checkEntityActionFactory, getEntityActionReasons } from './entityActions';
import { enumToPickerItems, getKeyForValue } from './enumeration';
import { IndividualGender } from './individuals';
import { localizationBundle, translateToEnglish } from './localization';
import { AssignmentStatus } from './serving';
import { getCityTitle, getIndividualGenders, getStatesForCountry, getStateTitle } from './translated';

test('a code finds its name, and an enumeration makes picker items', () => {
  expect([
    getKeyForValue(AssignmentStatus, 'CHECKED_IN'),
    getKeyForValue(AssignmentStatus, 'LOST'),
    getKeyForValue(getStatesForCountry('CA'), 'NS'),
  ]).toEqual(['CheckedIn', '', 'Nova Scotia']);
  expect(enumToPickerItems(IndividualGender, ['NOT_SPECIFIED'])).toEqual([
    { id: 'MALE', label: 'Male' },
    { id: 'FEMALE', label: 'Female' },
  ]);
});

test('an action that the record doesn’t settle has the fallback', () => {
  const record = { actions: { canEdit: { allowed: false, reasons: ['LOCKED'] }, canDelete: {} } };
  expect([
    checkEntityAction(record, 'canEdit', true),
    checkEntityAction(record, 'canDelete', true),
    checkEntityAction(null, 'canEdit'),
    checkEntityActionFactory('canJoinGroup', true)({ actions: null }),
  ]).toEqual([false, true, false, true]);
  expect([getEntityActionReasons(record, 'canEdit'), getEntityActionReasons({}, 'canEdit')]).toEqual([
    ['LOCKED'],
    [],
  ]);
});

test.each([
  ['AU', 8, 'New South Wales', 'State/Territory', 'Suburb'],
  ['CA', 14, 'Alberta', 'Province', 'Municipality'],
  ['US', 59, 'Alabama', 'State', 'City'],
  ['GB', 59, 'Alabama', 'State', 'City'],
  [undefined, 59, 'Alabama', 'State', 'City'],
])('an address in %s has %i states, from %s on', (country, count, first, stateTitle, cityTitle) => {
  const names = Object.keys(getStatesForCountry(country));
  // Every key has a text.
  expect([
    names.length,
    names[0],
    names.filter(name => name.includes('.') && !name.includes('Terr')),
  ]).toEqual([count, first, country === 'CA' ? ['Prince Edward Is.'] : []]);
  expect([getStateTitle(country), getCityTitle(country)]).toEqual([stateTitle, cityTitle]);
});

test('texts are found by their dotted key, in each language', () => {
  expect([
    translateToEnglish('state.us.ny'),
    translateToEnglish('state.us.xx'),
    translateToEnglish('state.us'),
  ]).toEqual(['New York', 'state.us.xx', 'state.us']);
  expect(getIndividualGenders()).toEqual({
    Male: 'MALE',
    Female: 'FEMALE',
    'Not Specified': 'NOT_SPECIFIED',
  });
  const { es, vi } = localizationBundle;
  expect(es.api_types).toMatchObject({ state: { au: { nsw: 'Nueva Gales del Sur', vic: 'Victoria' } } });
  expect(vi.api_types).toMatchObject({ state: { au: { nsw: 'New South Wales', sa: 'Nam Úc' } } });
});
