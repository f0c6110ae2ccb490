// Set-up for every test file of the app.
import { configure } from '@testing-library/react-native';
import { stopBackgroundTimers } from '@/platform/backgroundTimer/index.fake';

// In a fresh clone, the first test that renders the whole app also waits until Babel has compiled it.
configure({ asyncUtilTimeout: 50_000 });

afterEach(stopBackgroundTimers);
