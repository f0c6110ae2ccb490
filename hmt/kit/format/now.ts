import { useState } from 'react';

export const getNow = (): Date => new Date();

/** The time of the component's first render. */
export const useNow = (): Date => useState(getNow)[0];

/** In UTC, with milliseconds. */
export const getNowISO = (): string => getNow().toISOString();
