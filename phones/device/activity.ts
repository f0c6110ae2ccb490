// Whether the app is on the screen. It leaves when the phone is locked, or when its owner opens another one.
import type { Phone, Subject } from '@/phones/types';

declare module '@/phones/types' {
  interface Controls {
    /** Locks the phone, or opens another app. */
    leaveApp(): void;
    returnToApp(): void;
  }
}

const watchers = new WeakMap<Phone, ((isActive: boolean) => void)[]>();

/** For native code that pauses in the background. */
export function watchActivity(phone: Phone, react: (isActive: boolean) => void): void {
  watchers.set(phone, [...(watchers.get(phone) ?? []), react]);
}

export const activity: Subject = phone => {
  const change = (isActive: boolean) => {
    // The same for setTimeout, setInterval and requestAnimationFrame: `JavaTimerManager.kt`.
    if (phone.os === 'android') phone.holdTimers(!isActive);
    for (const react of watchers.get(phone) ?? []) react(isActive);
    phone.emit('appStateDidChange', { app_state: isActive ? 'active' : 'background' });
  };
  return { controls: { leaveApp: () => change(false), returnToApp: () => change(true) } };
};
