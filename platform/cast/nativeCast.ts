// The cast library. Null in a build without its native part, as for places without Google's services.
import { NativeModules } from 'react-native';
import { CastContext } from 'react-native-google-cast';

export const nativeCast = NativeModules.RNGCCastContext ? CastContext : null;
