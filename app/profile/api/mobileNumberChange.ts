// Sagas that change a signed-in user's mobile number: one sends a code to the new number, one confirms it.
import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { featureFlags } from '@/app/core/config/flags';
import { dropDownAlertTexts, openDropDownAlert } from '@/app/core/store/global';
import { closeModal, getModalStep, openModalStep } from '@/app/navigation/modalSteps';
import { userContextSaga } from '@/app/profile/identity/userContext';
import { getChangeNumberBeginToken, saveProfile } from '@/app/profile/profile';
import type { MobileNumber, Profile } from '@/app/services/identity/types';
import { prepareProfileRequest, whileSameIdentity } from './profileRequest';

const modal = 'MobileNumberEdit';

export function* changeNumberBeginSaga(
  mobileNumber: MobileNumber,
): SagaGenerator<{ challengeToken: string }> {
  const isResend = getModalStep(modal) === 'SecurityCode';
  const challenge = yield* whileSameIdentity(requestCode(mobileNumber));
  if (isResend) yield* put(openDropDownAlert(dropDownAlertTexts.RESEND));
  else openModalStep(modal, 'SecurityCode');
  return challenge;
}

function* requestCode(mobileNumber: MobileNumber): SagaGenerator<{ challengeToken: string }> {
  const { api, accessToken } = yield* prepareProfileRequest();
  return yield* call([api, api.changeNumberBegin], { accessToken, mobileNumber });
}

export function* changeNumberCompleteSaga({ code }: { code: string }): SagaGenerator<Profile> {
  const profile = yield* whileSameIdentity(confirmCode(code));
  yield* put(saveProfile(profile));
  closeModal(modal);
  return profile;
}

function* confirmCode(code: string): SagaGenerator<Profile> {
  const { api, accessToken } = yield* prepareProfileRequest();
  const confirmation = {
    accessToken,
    challengeToken: yield* select(getChangeNumberBeginToken),
    confirmCode: code,
  };
  if (!featureFlags.IDENTITY_SERVICE_COMPLETE_CHANGE_NUMBER_USER_CONTEXT()) {
    return yield* call([api, api.changeNumberCompleteLegacy], confirmation);
  }
  const userContext = yield* userContextSaga();
  return yield* call([api, api.changeNumberComplete], { ...confirmation, userContext });
}
