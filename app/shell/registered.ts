// What the features have registered, for components that show screens of any of them by name.
import { createContext, useContext } from 'react';
import type { Feature } from './feature';

export type Registered = Required<Pick<Feature, 'modals'>>;

export const registeredBy = (features: Feature[]): Registered => ({
  modals: Object.assign({}, ...features.map(feature => feature.modals)),
});

export const RegisteredContext = createContext<Registered>({ modals: {} });

export const useRegistered = () => useContext(RegisteredContext);
