// Typed Redux hooks.
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './state';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
/** For what looks at the state now and then, and isn't drawn again by its changes. */
export const useAppStore = useStore.withTypes<AppStore>();
