import { getScreensToDisplay, type OnboardingFacts } from './getScreensToDisplay';

const nothing: OnboardingFacts = {
  tenantFetchingTimedOut: false,
  tenantIsFetching: false,
  tenantLoadedFromDB: false,
  campusSelectorShownOnStartup: false,
  showPushCategoriesSelectorOnStartup: false,
  displayCreateProfileCta: false,
  capturingScreenshot: false,
};

test.each<[string, Partial<OnboardingFacts>, string[]]>([
  ['nothing to do', {}, []],
  ['a first start', { tenantIsFetching: true, campusSelectorShownOnStartup: true }, ['Offline', 'Campus']],
  ['a church from its content', { tenantLoadedFromDB: true }, ['Offline']],
  ['a picture for the store', { tenantFetchingTimedOut: true, capturingScreenshot: true }, []],
  ['a profile left half done', { displayCreateProfileCta: true }, ['CreateProfileCta']],
])('%s', (_, facts, steps) => {
  expect(Object.keys(getScreensToDisplay({ ...nothing, ...facts }))).toEqual(steps);
});

test('each step knows its place', () => {
  const steps = getScreensToDisplay({
    ...nothing,
    campusSelectorShownOnStartup: true,
    displayCreateProfileCta: true,
  });
  const screens = ['Campus', 'CreateProfileCta'];
  expect(steps).toEqual({
    Campus: { screenIndex: 0, screens, nextScreen: 'CreateProfileCta', isFinalScreen: false },
    CreateProfileCta: { screenIndex: 1, screens, nextScreen: '', isFinalScreen: true },
  });
});
