// Creates the simulated phone: its state, the events that it sends to the app, and app launches.
import type { HostEvents } from '@/platform/host/types';
import { keyValue } from '@/platform/keyValue';
import { Storage } from '@/platform/keyValue/keys';
import { takeTab } from '@/platform/onlyTab/takeTab';
import { notificationPermission } from '@/platform/permissions/names';
import { initialState, type PhoneState } from '@/platform/simulated/state';
import { callAll } from './callAll';
import { eraseStoredData } from './eraseStoredData';
import { createEventQueue } from './eventQueue';
import { hasDeveloperTools } from './hasDeveloperTools';
import { keep, readKept } from './keptState';
import { createTelevision, type TelevisionScreen } from './television';
import { readFlags, writeFlags } from './testersFlags';
import type { AskedCall, Phone, PushedMessage } from './types';

/** What only the page itself needs to know. */
export interface PageState {
  /** "elsewhere": another tab has the app. "ending": it may still save. "away": it is between two runs. "closed": it has left by itself. */
  app: 'elsewhere' | 'away' | 'running' | 'ending' | 'closed';
  /** Counts the starts of the app. */
  run: number;
  flags: Record<string, boolean>;
  /** Permissions that the app has asked for in this run. */
  wanted: string[];
  /** The system's list of devices, while it is open over the app. */
  picker?: 'cast' | 'airPlay';
  /** The one on the screen. */
  notification?: PushedMessage;
  /** Absent while the television holds no media. */
  television?: TelevisionScreen;
  problem?: string;
}

export interface PagePhone extends Phone {
  readonly page: PageState;
  forgetAsked(): void;
  closeDevicePicker(): void;
  openNotification(): void;
  dismissNotification(): void;
}

/** A phone lets an app save before it ends. */
const timeToSave = 150;
const askedAtMost = 200;

const pause = (milliseconds: number) => new Promise(resolve => setTimeout(resolve, milliseconds));

/** The app ends the pushes of a church when it leaves it. */
export async function readChurch(): Promise<string | undefined> {
  const church = await keyValue.getItem(Storage.ACTIVE_TENANT);
  return church ? JSON.parse(church).tenantId : undefined;
}

export function createPhone(): PagePhone {
  let chosen: Partial<PhoneState> = {};
  let state = initialState;
  let page: PageState = { app: 'away', run: 0, flags: {}, wanted: [] };
  let asked: AskedCall[] = [];

  const watchers = new Set<() => void>();
  const changed = () => callAll(watchers);
  const show = (part: Partial<PageState>) => {
    page = { ...page, ...part };
    changed();
  };
  const change = (part: Partial<PhoneState>) => {
    chosen = { ...chosen, ...part };
    state = { ...state, ...part };
    keep(chosen);
    changed();
  };

  const eventQueue = createEventQueue();
  const tellHost = <Name extends keyof HostEvents>(name: Name, payload: HostEvents[Name]) =>
    eventQueue.tell('host', name, payload);
  const television = createTelevision({
    isConnected: () => state.isCasting,
    onConnectionChange: isCasting => change({ isCasting }),
    onScreenChange: television => show({ television }),
    emit: (name, payload) => page.app === 'running' && eventQueue.tell('cast', name, payload),
  });

  const recall = () => {
    chosen = readKept();
    state = { ...initialState, ...chosen };
    tellServer(state.isOnline);
  };
  recall();
  let lastStart = takeTab(() => show({ app: 'elsewhere' })).then(() => {
    recall(); // the other tab may have changed the phone meanwhile
    return start();
  });

  async function start() {
    show({ flags: await readFlags() });
    change({
      left: { ...state.left, statusBar: undefined, lockScreen: undefined, orientationLock: undefined },
    });
    show({ app: 'running', run: page.run + 1 });
    television.resumeSession(state.os);
  }

  async function end() {
    if (page.app !== 'closed') {
      show({ app: 'ending', problem: undefined });
      change({ isInForeground: false });
      await pause(timeToSave);
    }
    show({ app: 'away', wanted: [], picker: undefined });
    eventQueue.forget();
    await pause(0);
  }

  /** Ends the app, does the work while it is away, and starts it again. */
  function restart(
    work?: () => Promise<void>,
    { launchLink, launchNotification }: Pick<PhoneState, 'launchLink' | 'launchNotification'> = {},
  ): Promise<void> {
    lastStart = lastStart.then(async () => {
      await end();
      try {
        await work?.();
      } catch (error) {
        console.error(error);
        show({ problem: `That didn't work: ${error instanceof Error ? error.message : error}` });
      }
      change({ isInForeground: true, launchLink, launchNotification });
      await start();
    });
    return lastStart;
  }

  /** Brings the app to the front, then tells it. */
  function open(tell = () => {}) {
    if (page.app === 'closed') return void restart().then(tell);
    change({ isInForeground: true });
    tell();
  }

  const dismissNotification = () => show({ notification: undefined });

  function push(message: HostEvents['gcm_message_received']) {
    dismissNotification();
    const { message_uuid: launchNotification, deep_link } = message;
    if (page.app === 'closed')
      return void restart(undefined, { launchNotification: { launchNotification, deep_link } });
    open(() => tellHost('gcm_message_received', message));
  }

  return {
    get state() {
      return state;
    },
    get page() {
      return page;
    },
    get asked() {
      return asked;
    },
    forgetAsked() {
      asked = [];
      changed();
    },

    subscribe(watcher) {
      watchers.add(watcher);
      return () => watchers.delete(watcher);
    },
    listen: eventQueue.listen,
    leave: part => change({ left: { ...state.left, ...part } }),
    ask(service, call, ...args) {
      asked = [...asked, { service, call, args: structuredClone(args) }].slice(-askedAtMost);
      changed();
      if (state.refused.includes(service)) throw new Error(`The phone refuses ${service}`);
    },

    requestPermission(name) {
      show({ wanted: [...new Set([...page.wanted, name])] });
      return new Promise(resolve => {
        const answer = () => {
          const isAllowed = state.permissions[name];
          if (isAllowed === undefined) return;
          watchers.delete(answer);
          resolve(isAllowed);
        };
        watchers.add(answer);
        answer();
      });
    },

    set({ flags, ...facts }) {
      change(facts);
      if (flags) show({ flags });
      return restart(async () => {
        if (flags) await writeFlags(flags);
        // The app takes the content that came with it only once.
        if (facts.shippedContent) await keyValue.removeItem(Storage.APP_HAS_INITIALIZED);
      });
    },
    restart: launchLink => restart(undefined, { launchLink }),
    startBy: launchNotification => restart(undefined, { launchNotification }),
    exit() {
      lastStart = lastStart.then(async () => {
        await end();
        show({ app: 'closed' });
      });
    },
    erase: () =>
      restart(async () => {
        television.connect(false);
        await eraseStoredData();
        change({ left: initialState.left, permissions: {} });
      }),

    network(isOnline) {
      tellServer(isOnline);
      change({ isOnline });
    },
    textSize: factor => change({ textSize: factor }),
    scheme: scheme => change({ scheme }),
    turn: isTurned => change({ isTurned }),
    back: () => (page.picker ? show({ picker: undefined }) : eventQueue.tell('back', 'press', undefined)),
    media: (event, seconds) => eventQueue.tell('mediaControls', event, seconds),
    incomingCall: () => eventQueue.tell('audio', 'interruption', undefined),
    openTesterMenu: () => hasDeveloperTools(state) && eventQueue.tell('testerMenu', 'open', undefined),
    fail: error => eventQueue.tell('runtime', error, undefined),
    background: () => change({ isInForeground: false }),
    foreground: () => open(),
    link(url) {
      if (page.app === 'closed') return void restart(undefined, { launchLink: url });
      open(() => {
        tellHost('host_link_opened', { url });
        tellHost('url', { url });
      });
    },
    async notify(notification) {
      const isAllowed = state.permissions[notificationPermission] && !state.refused.includes('push');
      if (isAllowed && (await readChurch()) === notification.church) show({ notification });
    },
    push,
    openNotification() {
      // Phones tell the same of every notification that is pressed, also over the app.
      if (page.notification) push({ message_uuid: page.notification.message_uuid, background: true });
    },
    dismissNotification,
    pending(uuids) {
      const pending = [...state.left.pending, ...uuids];
      change({ left: { ...state.left, pending, badge: state.left.badge + uuids.length } });
      if (state.knowsPendingMessages) {
        tellHost('fetch_pending_messages', { pending_messages: pending.join(',') });
      }
    },
    receiver: television.receiver,
    showDevicePicker: picker => show({ picker }),
    cast: television.connect,
    airPlay: airPlaySpeaker => change({ airPlaySpeaker }),
    closeDevicePicker: () => show({ picker: undefined }),
    answer: how => change(how),
    async hmt(action) {
      await fetch(`/demo/hmt/${action}`, { method: 'POST' });
    },
  };
}

/** Offline, the server drops the calls of this browser's app; the page's own still get through. */
function tellServer(isOnline: boolean): void {
  // biome-ignore lint/suspicious/noDocumentCookie: the other way to set a cookie is missing over plain http
  document.cookie = `phone=offline; path=/; samesite=strict${isOnline ? '; max-age=0' : ''}`;
}
