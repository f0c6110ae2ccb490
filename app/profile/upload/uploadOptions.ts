// What differs between uploading the profile picture and the cover photo.
import type { Action } from '@reduxjs/toolkit';
import { featureFlags } from '@/app/core/config/flags';
import type { Routine } from '@/app/core/routines/routine';
import { ProfilePictureErrorMessages } from '@/app/profile/names';
import {
  removeCachedAvatar,
  removeCachedWallpaper,
  setCachedAvatar,
  setCachedWallpaper,
  uploadAvatarRoutine,
  uploadWallpaperRoutine,
} from '@/app/profile/profile';
import { DeviceUtil } from '@/platform/device';
import type { CropOptions } from '@/platform/ui/cropper/types';

/**
 * One object holds all that the saga needs to treat one kind of picture, so both kinds run through
 * the same code.
 */
export interface UploadOptions {
  routine: Routine<void, void>;
  /** The prefix of its analytics events. */
  event: string;
  title: string;
  crop: CropOptions;
  /** The method of `ProfileApi` that gives the signed URL. */
  getUploadUrl: 'getAvatarUploadUrl' | 'getWallpaperUploadUrl';
  /**
   * Called with the local path of the cropped file, and only once the upload has succeeded.
   * `removeCached` is for a failed upload; giving up calls neither.
   */
  setCached(path: string): Action;
  removeCached(): Action;
  failureMessage: string;
}

const quality = 0.8;

export const avatarUpload: UploadOptions = {
  routine: uploadAvatarRoutine,
  event: 'profile.profile_picture_upload',
  title: 'Select Profile Picture',
  crop: { width: 800, height: 800, quality, hasCircleOverlay: true },
  getUploadUrl: 'getAvatarUploadUrl',
  setCached: setCachedAvatar,
  removeCached: removeCachedAvatar,
  failureMessage: ProfilePictureErrorMessages.AVATAR_FAILED,
};

const coverAspectRatio = 2.4193548387;
/**
 * Worked out once, when the module loads, so a later change of the flag has no effect until the
 * next start. The height follows from the width, rounded down to whole pixels: 2000 / 2.4193548387
 * = 826.67 gives 826, and 80 gives 33.
 */
const coverWidth = featureFlags.BLURRY_COVER_PHOTO_FIX() || DeviceUtil.os !== 'ios' ? 2000 : 80;

export const wallpaperUpload: UploadOptions = {
  routine: uploadWallpaperRoutine,
  event: 'profile.cover_photo_upload',
  title: 'Select Cover Photo',
  crop: { width: coverWidth, height: Math.floor(coverWidth / coverAspectRatio), quality },
  getUploadUrl: 'getWallpaperUploadUrl',
  setCached: setCachedWallpaper,
  removeCached: removeCachedWallpaper,
  failureMessage: ProfilePictureErrorMessages.WALLPAPER_FAILED,
};
