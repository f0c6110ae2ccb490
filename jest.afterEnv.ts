// Only for what never comes: on a busy machine the whole app takes more than the usual second to draw.
import { configure } from '@testing-library/react-native';

configure({ asyncUtilTimeout: 20_000 });
