import { memo } from 'react';

/** `memo` for components with type parameters, which `memo` itself would lose. */
export const typedMemo = memo as <Component>(component: Component) => Component;
