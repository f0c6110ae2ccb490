import type { Feature } from '@/app/core/store/feature';
import { openDropDownAlert } from '@/app/core/store/global';
import type { AppStore } from '@/app/core/store/state';
import { runtime } from '@/platform/runtime';
import { isAnyFormChanged } from './changedForms';
import { navigationReducer } from './navigation';
import { rootsReducer } from './roots';
import { searchReducer } from './search';

/** In milliseconds. A screen that waits for the new build asks again and again. */
const timeBetweenHints = 10_000;

/** Such a screen shows only a spinner, so the user is told what it waits for. */
function keepPageForForms({ dispatch }: AppStore): void {
  let lastHint = 0;
  runtime.keepPageWhile(() => {
    const isInUse = isAnyFormChanged();
    if (isInUse && Date.now() - lastHint > timeBetweenHints) {
      lastHint = Date.now();
      dispatch(
        openDropDownAlert(
          'The app has been updated. Send or close what you are writing to load the new version.',
        ),
      );
    }
    return isInUse;
  });
}

export const navigationFeature: Feature = {
  slices: { navigation: navigationReducer, roots: rootsReducer, search: searchReducer },
  onStart: keepPageForForms,
};
