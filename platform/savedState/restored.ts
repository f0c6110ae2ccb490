// The action that rehydrates the persisted slices. A reducer that handles it keeps its own result.
import { createAction } from '@reduxjs/toolkit';

/** The payload holds the slices by name, dates and secrets in place; a slice that wasn't saved is absent. */
export const restored = createAction<Record<string, unknown>>('savedState/RESTORED');
