// Web implementation of the background timer: browsers keep the timers of a page that plays sound running.
import { intervalTimer } from './intervalTimer';

export const backgroundTimer = intervalTimer;
