// Saga that loads the countries whose mobile numbers the identity service accepts.
import { call } from 'typed-redux-saga';
import { watchRoutine } from '@/app/core/routines/watchRoutine';
import { loadSupportedCountriesRoutine } from '@/app/services/identity/authActions';
import { createIdentityService } from './step';

function* supportedCountriesSaga() {
  const service = yield* createIdentityService();
  return yield* call([service, service.getSupportedCountries]);
}

export const watchSupportedCountries = () =>
  watchRoutine({ routine: loadSupportedCountriesRoutine, saga: supportedCountriesSaga });
