// The client of the identity service: each step of a sign-in is a challenge, answered by the next one or by tokens.
import { ApiService } from '@/app/services/ApiService';
import {
  type ChallengeReply,
  type CountryRecord,
  handleNotOkStatus,
  mapChallengeResponseDefault,
  mapCountries,
  mapMobileNumber,
  mapUserContext,
} from './mappers';
import type { TandCAcceptanceOutcome } from './names';
import type { ChallengeResponse, MobileNumber, ProfileDetails, Tokens, UserContext } from './types';

/** Seconds. */
const timeout = 15;

interface Bearer {
  bearer?: string;
}

interface Asked {
  userContext: UserContext;
}

interface AskedInSession extends Asked {
  signInSession: string;
}

export class IdentityService {
  constructor(
    private readonly api = new ApiService(),
    private readonly mapReply = mapChallengeResponseDefault,
    private readonly toContextRecord = mapUserContext,
    private readonly readBody = handleNotOkStatus,
  ) {}

  getUrl(path: string) {
    return `${this.api.getBaseUrl()}/identity/auth/${path}`;
  }

  async get(path: string, options?: Bearer) {
    return this.readBody(await this.api.get(this.getUrl(path), { ...options, timeout }));
  }

  async post(path: string, body: object, options?: Bearer) {
    return this.readBody(await this.api.post(this.getUrl(path), body, { ...options, timeout }));
  }

  async attemptChallenge(step: string, body: object, options?: Bearer): Promise<ChallengeResponse> {
    return this.mapReply((await this.post(`challenge/${step}`, body, options)) as ChallengeReply);
  }

  anonSignIn({ userContext }: Asked) {
    return this.attemptChallenge('anonymous-signin', { user_context: this.toContextRecord(userContext) });
  }

  signIn({ mobileNumber, userContext }: Asked & { mobileNumber: MobileNumber }) {
    return this.attemptChallenge('signin', {
      mobile_number: mapMobileNumber(mobileNumber),
      user_context: this.toContextRecord(userContext),
    });
  }

  /** By a call instead of a text message, if the user wants to hear it. */
  resendCode({ useVoiceConfirmation, ...asked }: AskedInSession & { useVoiceConfirmation: boolean }) {
    return this.attemptNext('resend-confirm-code', asked, { use_voice_confirmation: useVoiceConfirmation });
  }

  confirmCode({ code, ...asked }: AskedInSession & { code: string }) {
    return this.attemptNext('confirm-code', asked, { confirm_code: code });
  }

  setProfile({
    profileDetails: { firstName, lastName, emailAddress, acceptanceOutcome },
    ...asked
  }: AskedInSession & { profileDetails: ProfileDetails & { acceptanceOutcome?: TandCAcceptanceOutcome } }) {
    return this.attemptNext('set-profile', asked, {
      first_name: firstName,
      last_name: lastName,
      email_address: emailAddress,
      ...(acceptanceOutcome && { acceptance_outcome: acceptanceOutcome }),
    });
  }

  acceptTerms({
    acceptanceOutcome,
    ...asked
  }: AskedInSession & { acceptanceOutcome: TandCAcceptanceOutcome }) {
    return this.attemptNext('accept-terms', asked, { acceptance_outcome: acceptanceOutcome });
  }

  changeNumber({ mobileNumber, ...asked }: AskedInSession & { mobileNumber: MobileNumber }) {
    return this.attemptNext('change-number', asked, { mobile_number: mapMobileNumber(mobileNumber) });
  }

  refreshToken({ accessToken, refreshToken }: Tokens) {
    return this.attemptChallenge('refresh-token', { refresh_token: refreshToken }, { bearer: accessToken });
  }

  signOut(asked: Asked & Tokens) {
    return this.end('signout', asked);
  }

  closeProfile(asked: Asked & Tokens) {
    return this.end('close-profile', asked);
  }

  async getSupportedCountries() {
    return mapCountries((await this.get('countries')) as CountryRecord[]);
  }

  /** Notes that the identity uses this church. */
  async checkIn({ accessToken, tenantId }: { accessToken: string; tenantId: string }): Promise<void> {
    await this.post('check-in', { application: tenantId }, { bearer: accessToken });
  }

  private attemptNext(step: string, { signInSession, userContext }: AskedInSession, answer: object) {
    return this.attemptChallenge(step, {
      sign_in_session: signInSession,
      ...answer,
      user_context: this.toContextRecord(userContext),
    });
  }

  private end(step: string, { accessToken, refreshToken, userContext }: Asked & Tokens) {
    return this.attemptChallenge(
      step,
      { refresh_token: refreshToken, user_context: this.toContextRecord(userContext) },
      { bearer: accessToken },
    );
  }
}
