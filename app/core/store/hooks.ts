// Typed Redux hooks.
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { AppDispatch, AppStore, RootState } from './state';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
/** For code that reads the state now and then, and doesn't re-render when it changes. */
export const useAppStore = useStore.withTypes<AppStore>();
