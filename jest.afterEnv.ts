// Set-up for every test file of the app.
import { configure } from '@testing-library/react-native';
import { stopBackgroundTimers } from '@/platform/backgroundTimer/index.fake';

// On a busy machine, rendering the whole app takes more than the default second.
configure({ asyncUtilTimeout: 20_000 });

afterEach(stopBackgroundTimers);
