import type { ColorScheme } from '@/platform/appearance/types';
import type { HostEvents } from '@/platform/host/types';
import type { MediaEvent } from '@/platform/mediaControls/types';
import type { LaunchNotification } from '@/platform/push/types';
import type { PhoneState } from '@/platform/simulated/state';
import type { SimulatedPhone } from '@/platform/simulated/types';
import type { PanelAction } from '@/server/hmt/panel';

/** Facts that the app reads once, when it starts. */
type Facts = Pick<
  PhoneState,
  'os' | 'build' | 'capability' | 'isMultiTenant' | 'shippedContent' | 'launchArgs'
> & {
  /** The testers' overrides; a production build ignores them. */
  flags: Record<string, boolean>;
};

/** A message that a church sends to the phones of its members. */
export interface PushedMessage {
  /** The id of the church. */
  church: string;
  message_uuid: string;
  title: string;
}

export interface AskedCall {
  service: string;
  call: string;
  args: unknown[];
}

/** `window.phone`: the panel and the journeys work the phone through it. */
export interface Phone extends SimulatedPhone {
  /** Restarts the app; resolves when it has been started anew. */
  set(facts: Partial<Facts>): Promise<void>;
  /** A link may start it. */
  restart(link?: string): Promise<void>;
  /** Closes the app, and starts it by a notification. */
  startBy(notification: LaunchNotification): Promise<void>;
  /** Deletes all that the app has stored, as if it were installed anew. */
  erase(): Promise<void>;

  network(online: boolean): void;
  /** How much larger than usual its owner wants texts. */
  textSize(factor: number): void;
  scheme(scheme: ColorScheme): void;
  /** Holds the phone sideways, or upright again. The screen follows only where the app allows it. */
  turn(isTurned: boolean): void;
  /** Presses the back key. */
  back(): void;
  /** Presses a control of the lock screen; `seek` leads to that second. */
  media(event: MediaEvent, seconds?: number): void;
  /** Interrupts the phone's audio. */
  incomingCall(): void;
  /** For those who can't drag it in. Only development and CAT builds have it. */
  openTesterMenu(): void;
  /** Causes an error in the app: a rejected promise, or an error that nobody catches. */
  fail(error: 'uncaughtError' | 'fatalError'): void;
  background(): void;
  foreground(): void;
  /** Opens a link from outside. */
  link(url: string): void;
  /** Shows a notification for some seconds, if the phone is with that church and its owner allows it. */
  notify(message: PushedMessage): Promise<void>;
  /** Opens a notification. */
  push(message: HostEvents['gcm_message_received']): void;
  /** Messages that arrived while the app did not run. */
  pending(uuids: string[]): void;
  /** Starts or ends a session with the television. */
  cast(isOn: boolean): void;
  /** Sends an iPhone's sound to the AirPlay speaker of that name; without one, back to the phone. */
  airPlay(speaker?: string): void;
  /** How the phone's services answer from now on. */
  answer(
    how: Partial<
      Pick<
        PhoneState,
        'refused' | 'permissions' | 'place' | 'knowsPendingMessages' | 'attribution' | 'pushToken'
      >
    >,
  ): void;

  /** Does something to the church-management service, as its section of the panel does. */
  hmt(action: PanelAction): Promise<void>;

  /** What the app wanted of its phone, the newest last. */
  readonly asked: readonly AskedCall[];
}

declare global {
  interface Window {
    phone: Phone;
  }
}
