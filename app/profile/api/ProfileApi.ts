// Client of the identity service's profile endpoints.
import { ApiService } from '@/app/services/ApiService';
import {
  handleNotOkStatus,
  type IdentityRecord,
  mapIdentityToProfile,
  mapMobileNumber,
  mapProfileToIdentity,
  mapUserContext,
} from '@/app/services/identity/mappers';
import type { MobileNumber, Profile, UserContext } from '@/app/services/identity/types';

/** Seconds. */
const timeout = 15;

const defaultOptions = { mapUserContext, mapProfileDetails: mapIdentityToProfile, handleNotOkStatus };

type Options = typeof defaultOptions & { apiClient: ApiService };

interface WithToken {
  accessToken: string;
}

interface WithContext extends WithToken {
  userContext: UserContext;
}

interface NumberConfirmation extends WithToken {
  challengeToken: string;
  confirmCode: string;
}

/** A captive portal's login page also has the status 200. The message leaves out the body, which may be secret. */
const unreadable = (what: string) => new Error(`The identity service's response holds no ${what}`);

export class ProfileApi {
  private readonly options: Options;

  constructor(options: Partial<Options> = {}) {
    this.options = { ...defaultOptions, apiClient: new ApiService(), ...options };
  }

  getUrl(path: string) {
    return `${this.options.apiClient.getBaseUrl()}/identity/profile/${path}`;
  }

  async getProfile({ accessToken }: WithToken) {
    return this.toProfile(await this.get('details', accessToken));
  }

  async updateProfile({
    accessToken,
    userContext,
    profileDetails,
  }: WithContext & { profileDetails: Profile }) {
    const user_context = this.options.mapUserContext(userContext);
    const body = { ...mapProfileToIdentity(profileDetails), user_context };
    return this.toProfile(await this.send('put', 'details', body, accessToken));
  }

  resendVerificationEmail({ accessToken, userContext }: WithContext) {
    const body = { user_context: this.options.mapUserContext(userContext) };
    return this.send('post', 'resend-verification-email', body, accessToken);
  }

  async changeNumberBegin({ accessToken, mobileNumber }: WithToken & { mobileNumber: MobileNumber }) {
    const body = { mobile_number: mapMobileNumber(mobileNumber) };
    const reply = await this.send('post', 'change-number/begin', body, accessToken);
    const challengeToken: unknown = Object(reply).challenge_token;
    if (typeof challengeToken !== 'string' || !challengeToken) throw unreadable('challenge token');
    return { challengeToken };
  }

  changeNumberComplete({ userContext, ...confirmation }: NumberConfirmation & WithContext) {
    return this.confirmNumber(confirmation, { user_context: this.options.mapUserContext(userContext) });
  }

  changeNumberCompleteLegacy(confirmation: NumberConfirmation) {
    return this.confirmNumber(confirmation);
  }

  getAvatarUploadUrl({ accessToken }: WithToken) {
    return this.getUploadUrl('avatar', accessToken);
  }

  getWallpaperUploadUrl({ accessToken }: WithToken) {
    return this.getUploadUrl('wallpaper', accessToken);
  }

  private async confirmNumber(
    { accessToken, challengeToken, confirmCode }: NumberConfirmation,
    extra?: object,
  ) {
    const body = { challenge_token: challengeToken, confirm_code: confirmCode, ...extra };
    return this.toProfile(await this.send('post', 'change-number/complete', body, accessToken));
  }

  private async getUploadUrl(kind: keyof Profile['images'], accessToken: string): Promise<string> {
    const url = await this.get(`upload-image/${kind}`, accessToken);
    if (typeof url !== 'string' || !/^https?:\/\/\S+$/i.test(url)) throw unreadable('upload URL');
    return url;
  }

  private toProfile(body: unknown): Profile {
    const isRecord = typeof body === 'object' && body !== null && !Array.isArray(body);
    if (!isRecord || Object.keys(body).length === 0) throw unreadable('profile');
    return this.options.mapProfileDetails(body as IdentityRecord);
  }

  private async get(path: string, bearer: string) {
    const reply = await this.options.apiClient.get(this.getUrl(path), { bearer, timeout });
    return this.options.handleNotOkStatus(reply);
  }

  private async send(method: 'post' | 'put', path: string, body: object, bearer: string) {
    const reply = await this.options.apiClient[method](this.getUrl(path), body, { bearer, timeout });
    return this.options.handleNotOkStatus(reply);
  }
}
