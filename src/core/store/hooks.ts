import { useDispatch, useSelector } from 'react-redux';
import type { RootState } from './rootState';
import type { AppDispatch } from './storeAccess';

/**
 * Draws the screen again whenever the selected value changes, compared by identity: a selector that builds a new
 * object on every call must be memoised.
 */
export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
