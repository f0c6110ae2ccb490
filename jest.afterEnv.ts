// Set-up for every test file of the app.
import { stopBackgroundTimers } from '@/platform/backgroundTimer/index.fake';

// The library brings React's renderer with it, which a test without a component doesn't need.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native');
  // In a fresh clone, the first test that renders the whole app also waits until Babel has compiled it.
  library.configure({ asyncUtilTimeout: 50_000 });
  return library;
});

afterEach(stopBackgroundTimers);
