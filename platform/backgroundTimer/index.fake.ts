import { intervalTimer } from './intervalTimer';

export const backgroundTimer = intervalTimer;
