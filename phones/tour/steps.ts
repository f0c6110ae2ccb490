// The tour's steps, in their order. Each starts where the one before has ended.
import { changeChurch, restartOffline, signOut } from './churches';
import { addBookmark, readReceipt, readTalk, visitTabs } from './content';
import { repairDatabases } from './damage';
import { connectInVain, findChurch, openFirstTime, signIn } from './firstMinute';
import {
  changeBetweenTalkAndVideo,
  downloadTalk,
  listenWithLockScreen,
  readPdf,
  readTextAndWebPage,
  resumeVideo,
  watchFileToEnd,
  watchHostedVideo,
  watchVideo,
} from './media';
import {
  acceptTurn,
  addLink,
  answerGroupMessage,
  checkIn,
  declineTurn,
  removeGroupEvent,
} from './participation';
import {
  changeProfilePicture,
  followLinks,
  readPush,
  reopenByPush,
  saveContact,
  saveEvent,
  startByPush,
} from './services';
import type { Step } from './types';

export const steps: Step[] = [
  openFirstTime,
  connectInVain,
  findChurch,
  signIn,
  visitTabs,
  readTalk,
  listenWithLockScreen,
  watchVideo,
  watchFileToEnd,
  watchHostedVideo,
  changeBetweenTalkAndVideo,
  readPdf,
  readTextAndWebPage,
  changeProfilePicture,
  downloadTalk,
  resumeVideo,
  addBookmark,
  readReceipt,
  answerGroupMessage,
  saveEvent,
  saveContact,
  checkIn,
  acceptTurn,
  declineTurn,
  removeGroupEvent,
  addLink,
  readPush,
  reopenByPush,
  startByPush,
  followLinks,
  restartOffline,
  repairDatabases,
  signOut,
  changeChurch,
];
