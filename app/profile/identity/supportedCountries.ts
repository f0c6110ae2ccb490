// Loads the countries whose mobile numbers the identity service takes.
import { call } from 'typed-redux-saga';
import { loadSupportedCountriesRoutine } from '@/app/services/identity/authActions';
import { watchRoutine } from '@/app/shell/watchRoutine';
import { createIdentityService } from './step';

function* supportedCountriesSaga() {
  const service = yield* createIdentityService();
  return yield* call([service, service.getSupportedCountries]);
}

export const watchSupportedCountries = () =>
  watchRoutine({ routine: loadSupportedCountriesRoutine, saga: supportedCountriesSaga });
