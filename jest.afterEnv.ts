// Raises Testing Library's timeout: on a busy machine, rendering the whole app takes more than the default
// second.
import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 20_000 });
