// The tour's steps, in their order. Each starts where the one before has ended.
import { findChurch, openFirstTime, signIn } from './firstMinute';
import {
  downloadTalk,
  listenWithLockScreen,
  readPdf,
  readTextAndWebPage,
  watchHostedVideo,
  watchVideo,
} from './media';
import { changeProfilePicture, followLinks, readPush, saveContact, saveEvent, startByPush } from './services';
import type { Step } from './types';

export const steps: Step[] = [
  openFirstTime,
  findChurch,
  signIn,
  listenWithLockScreen,
  watchVideo,
  watchHostedVideo,
  downloadTalk,
  readPdf,
  readTextAndWebPage,
  changeProfilePicture,
  saveEvent,
  saveContact,
  readPush,
  startByPush,
  followLinks,
];
