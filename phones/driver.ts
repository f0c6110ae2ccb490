// Uses a phone as a person would: by what is on its screen.
import { setTimeout as pause } from 'node:timers/promises';
import { type Launch, prepareLaunch } from './device/launch';
import { type Options, type RunningPhone, startPhone } from './phone';
import type { Any, Phone } from './types';
import { isField } from './views/fields';
import { isText, textOf } from './views/measureText';
import { screen } from './views/screen';
import {
  centerOf,
  contains,
  findTouched,
  isInside,
  isScrollView,
  isWithin,
  listVisible,
  type Placed,
} from './views/visible';

type Wanted = string | RegExp;

export interface Driver {
  /** Another one after each start. */
  readonly phone: Phone;
  /** Waits until the text is on the screen. */
  see(text: Wanted): Promise<void>;
  /** Waits until it no longer is. */
  gone(text: Wanted): Promise<void>;
  /**
   * Presses what has that text or accessibility label, as soon as a finger can reach it. A list is scrolled as far as
   * that needs. An open alert gets the press.
   */
  tap(text: Wanted): Promise<void>;
  /** Into the field with that placeholder or label; by default the first. */
  type(value: string, field?: Wanted): Promise<void>;
  /** Presses Android's back key. */
  back(): Promise<void>;
  link(url: string): Promise<void>;
  /** A push arrives while somebody uses the app. */
  push(payload: Record<string, Any>): Promise<void>;
  offline(isOffline: boolean): Promise<void>;
  /** Locks the phone, or opens another app. */
  background(): Promise<void>;
  foreground(): Promise<void>;
  /** The system kills the app, and somebody opens it again: by its icon, a link or a notification. */
  restart(launch?: Launch): Promise<void>;
  /** Waits until nothing loads or changes any more. */
  settle(): Promise<void>;
  /** All that the app has rendered, with whether it is on the screen or would have to be scrolled there. */
  readTexts(): { text: string; isOnScreen: boolean }[];
  readScreen(): string[];
}

/** By the phone's clock. Somebody who waits for so long thinks that nothing will come. */
const patience = 30_000;

/** How often somebody looks whether the screen has changed. */
const look = 100;

const pressTime = 60;

/** The app ignores further presses for so long after one that navigates. */
const rest = 500;

const matches = (wanted: Wanted, text: unknown) =>
  typeof text === 'string' && (typeof wanted === 'string' ? text.trim() === wanted : wanted.test(text));

/** Tells a developer which view it is. */
const describeView = ({ node, frame }: Placed) =>
  `${node.name} ${JSON.stringify(frame)} ${JSON.stringify(node.props).slice(0, 300)}`;

export async function createDriver(options: Omit<Options, 'restart'>): Promise<Driver> {
  let phone: RunningPhone;
  async function start(): Promise<void> {
    phone?.stop();
    phone = await startPhone({ ...options, restart: () => void start().catch(options.fail) });
  }
  await start();

  const labelOf = ({ node }: Placed) => node.props.accessibilityLabel;
  const find = (wanted: Wanted, visible = listVisible(phone.views)): Placed | undefined =>
    visible.findLast(({ node }) => isText(node) && matches(wanted, textOf(node))) ??
    visible.findLast(placed => matches(wanted, labelOf(placed)));

  function readText({ node }: Placed): string {
    const { placeholder, accessibilityLabel } = node.props;
    if (isText(node)) return textOf(node).trim();
    const name = placeholder ?? accessibilityLabel ?? '';
    if (isField(node)) return `[${name}: ${phone.views.fields.readText(node)}]`;
    return accessibilityLabel ? `(${accessibilityLabel})` : '';
  }

  function readTexts() {
    const alert = phone.controls.readAlert();
    if (alert) {
      const texts = [...alert.texts, ...alert.buttons.map(button => `(${button})`)];
      return texts.map(text => ({ text, isOnScreen: true }));
    }
    return listVisible(phone.views)
      .map(placed => ({ text: readText(placed), isOnScreen: isWithin(screen, placed) }))
      .filter(({ text }) => text);
  }

  const readScreen = () => readTexts().map(({ text }) => text);

  /** Gives the phone's own threads, and those of the server, their time. */
  async function waitABit(): Promise<void> {
    await pause(10);
    if (phone.network.pending === 0) await phone.runtime.pass(look);
  }

  async function waitFor<Found>(
    find: () => Found | undefined | Promise<Found | undefined>,
    describe: () => string,
  ): Promise<Found> {
    const end = phone.runtime.now() + patience;
    for (;;) {
      const found = await find();
      if (found !== undefined) return found;
      if (phone.runtime.now() > end)
        throw new Error(`${describe()}. The screen shows ${readScreen().join(' ¦ ')}`);
      await waitABit();
    }
  }

  const isOnScreen = (text: Wanted) =>
    phone.controls.readAlert()
      ? readTexts().some(part => matches(text, part.text.replace(/^\(|\)$/g, '')))
      : find(text) !== undefined;

  /** Scrolls the lists around it until its middle can be seen. */
  async function reveal({ node, frame, parent }: Placed): Promise<boolean> {
    const point = centerOf(frame);
    for (let around = parent; around; around = around.parent) {
      if (!isScrollView(around.node) || contains(around.frame, point)) continue;
      const [left, top] = centerOf(around.frame);
      const content = phone.views.frameOf(around.node.children.at(-1) ?? node);
      const { x, y } = phone.views.frameOf(around.node);
      phone.views.scroll(around.node, x - content.x + point[0] - left, y - content.y + point[1] - top);
      await phone.runtime.pass(rest);
      return true;
    }
    return false;
  }

  async function touch({ node, frame }: Placed): Promise<void> {
    const { views, runtime } = phone;
    const [pageX, pageY] = centerOf(frame);
    const at = () => ({
      identifier: 0,
      target: node.tag,
      pageX,
      pageY,
      locationX: frame.width / 2,
      locationY: frame.height / 2,
      force: 1,
      timestamp: runtime.now(),
    });
    const down = at();
    views.send(node, 'topTouchStart', { ...down, touches: [down], changedTouches: [down] });
    await runtime.pass(pressTime);
    const up = at();
    views.send(node, 'topTouchEnd', { ...up, touches: [], changedTouches: [up] });
    await runtime.pass(rest);
  }

  async function pressWhenReachable(choose: (visible: Placed[]) => Placed | undefined, name: string) {
    let hindrance = "isn't on the screen";
    let last = '';
    const { target, touched } = await waitFor(
      async () => {
        const visible = listVisible(phone.views);
        const target = choose(visible);
        if (!target || (await reveal(target))) return undefined;
        // People don't aim at what is still moving.
        const place = `${target.node.tag} ${centerOf(target.frame)}`;
        const isStill = place === last;
        last = place;
        if (!isStill) return undefined;
        const touched = findTouched(visible, centerOf(target.frame));
        if (touched && (isInside(touched, target.node) || isInside(target, touched.node)))
          return { target, touched };
        hindrance = `is covered by ${touched ? describeView(touched) : 'nothing that takes a touch'}`;
        return undefined;
      },
      () => `${name} ${hindrance}`,
    );
    await touch(touched);
    return target;
  }

  return {
    get phone() {
      return phone;
    },
    readTexts,
    readScreen,

    async see(text) {
      await waitFor(
        () => isOnScreen(text) || undefined,
        () => `"${text}" isn't on the screen`,
      );
    },

    async gone(text) {
      await waitFor(
        () => !isOnScreen(text) || undefined,
        () => `"${text}" is still on the screen`,
      );
    },

    async tap(text) {
      await waitFor(
        () => isOnScreen(text) || undefined,
        () => `"${text}" isn't on the screen`,
      );
      const alert = phone.controls.readAlert();
      const button = alert?.buttons.find(label => matches(text, label));
      if (button !== undefined) {
        alert!.press(button);
        await phone.runtime.pass(rest);
      } else await pressWhenReachable(visible => find(text, visible), `"${text}"`);
    },

    async type(value, field) {
      const isWanted = ({ node }: Placed) =>
        isField(node) &&
        (field === undefined ||
          matches(field, node.props.placeholder) ||
          matches(field, node.props.accessibilityLabel));
      const name = field ? `The field "${field}"` : 'A field';
      const { node } = await pressWhenReachable(visible => visible.find(isWanted), name);
      phone.views.fields.type(node, value);
      await phone.runtime.pass(rest);
    },

    async back() {
      phone.emit('hardwareBackPress', null);
      await phone.runtime.pass(rest);
    },

    async link(url) {
      phone.controls.openLink(url);
      await phone.runtime.pass(rest);
    },

    async push(payload) {
      phone.controls.push(payload);
      await phone.runtime.pass(rest);
    },

    async offline(isOffline) {
      phone.controls.connect(!isOffline);
      await phone.runtime.pass(rest);
    },

    async background() {
      phone.controls.leaveApp();
      await phone.runtime.pass(rest);
    },

    async foreground() {
      phone.controls.returnToApp();
      await phone.runtime.pass(rest);
    },

    async restart(launch) {
      phone.stop();
      if (launch) prepareLaunch(options, launch);
      await start();
    },

    async settle() {
      let last = '';
      for (let repeats = 0; repeats < 3; ) {
        await phone.runtime.pass(rest);
        const next = readScreen().join();
        repeats = next === last && phone.network.pending === 0 ? repeats + 1 : 0;
        last = next;
        await waitABit();
      }
    },
  };
}
