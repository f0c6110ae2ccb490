// Test page that exposes only the browser storage services.
import { configureStore, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { FileSystem } from '@/platform/files';
import { keyValue } from '@/platform/keyValue';
import { savedState } from '@/platform/savedState';

const player = createSlice({
  name: 'player',
  initialState: { rate: 1, token: '' },
  reducers: {
    change: (state, { payload }: PayloadAction<{ rate?: number; token?: string }>) => ({
      ...state,
      ...payload,
    }),
  },
});

async function openStore() {
  const store = configureStore({
    reducer: { player: player.reducer },
    enhancers: defaults =>
      defaults().prepend(savedState({ key: 'root', version: 1, slices: { player: { secrets: ['token'] } } })),
  });
  await store.savedState.restore();
  return {
    get player() {
      return store.getState().player;
    },
    change: (to: { rate?: number; token?: string }) => void store.dispatch(player.actions.change(to)),
    save: store.savedState.save,
  };
}

const listDocuments = async () => (await FileSystem.list(FileSystem.documentsFolder)).sort();

const kept = { FileSystem, keyValue, listDocuments, openStore };

export type Kept = typeof kept;

Object.assign(globalThis, { kept });
