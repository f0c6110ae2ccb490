// The stories of the church-management module. Their titles are in `titles.ts`.
import type { StoryFunction } from '@/catalogue/engine/stories';
import { iconStories, textStories } from './Basics';
import { buttonStories, emptyStateStories, touchableStories } from './Buttons';
import { cellStories } from './Cells';
import { gateStories } from './Gates';
import { headerStories } from './Headers';
import { modalStories } from './Modals';
import { pickerStories } from './Pickers';
import { signInStories } from './SignIn';
import { toastStories } from './Toasts';

export const moduleStoryFunctions: StoryFunction[] = [
  textStories,
  iconStories,
  touchableStories,
  buttonStories,
  emptyStateStories,
  ...headerStories,
  toastStories,
  cellStories,
  pickerStories,
  gateStories,
  modalStories,
  ...signInStories,
];
