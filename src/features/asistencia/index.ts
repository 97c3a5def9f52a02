import { lazy } from 'react';

/** Lies over the screen that opens it, and loads when it first does. */
export const DniScanner = lazy(() => import('./screens/DniScanner'));
