import { createAction } from '@reduxjs/toolkit';

/** Opens the profile at My List. `source` names what the user pressed. */
export const openMyListTab = createAction('bookmarks/OPEN_MY_LIST_TAB', (source: string) => ({
  payload: { source },
}));
