// Uses a phone as a person would: by what is on its screen.
import { setTimeout as pause } from 'node:timers/promises';
import { type Launch, prepareLaunch } from './device/launch';
import { type Options, type RunningPhone, startPhone } from './phone';
import { findText, isShown, matches, readTexts, type ScreenText, type Wanted } from './readTexts';
import { aim, rest, reveal, scrollOn, touch } from './touch';
import type { Any, Phone } from './types';
import { isField } from './views/fields';
import { centerOf, contains, findTouched, isInside, listVisible, type Placed } from './views/visible';

export interface Driver {
  /** Another one after each start. */
  readonly phone: RunningPhone;
  /** Waits until the text is on the screen, or would be after scrolling. */
  see(text: Wanted): Promise<void>;
  /** Waits until it no longer is. */
  gone(text: Wanted): Promise<void>;
  /** Presses what has that text or accessibility label, as soon as a finger can reach it. */
  tap(text: Wanted): Promise<void>;
  /** The same, with a second touch right after the first, which reaches whatever is there by then. */
  doubleTap(text: Wanted): Promise<void>;
  /** Into the field with that placeholder or label; by default the first. */
  type(value: string, field?: Wanted): Promise<void>;
  /** Scrolls through the list until it has rendered the text. */
  scroll(text: Wanted): Promise<void>;
  /** Presses Android's back key. */
  back(): Promise<void>;
  link(url: string): Promise<void>;
  push(payload: Record<string, Any>): Promise<void>;
  offline(isOffline: boolean): Promise<void>;
  /** Locks the phone, or opens another app. */
  background(): Promise<void>;
  foreground(): Promise<void>;
  /** The system kills the app, and somebody opens it again: by its icon, a link or a notification. */
  restart(launch?: Launch): Promise<void>;
  /** Waits until nothing loads or changes any more. */
  settle(): Promise<void>;
  readTexts(): ScreenText[];
}

/** By the phone's clock. Somebody who waits for so long thinks that nothing will come. */
const patience = 30_000;

/** Between two touches. */
const doublePress = 150;

/** How often somebody looks whether the screen has changed. */
const look = 100;

export async function createDriver(options: Omit<Options, 'restart'>): Promise<Driver> {
  let phone: RunningPhone;
  async function start(): Promise<void> {
    phone?.stop();
    const isOnline = phone?.network.isOnline;
    phone = await startPhone({ ...options, isOnline, restart: () => void start().catch(options.fail) });
  }
  await start();

  const describeScreen = () =>
    readTexts(phone)
      .map(({ text }) => text)
      .join(' ¦ ');

  /** The phone's clock only hurries while no request is under way, which could time out. */
  async function waitABit(): Promise<void> {
    await pause(10);
    if (phone.network.pending === 0) await phone.runtime.pass(look);
  }

  /** `find` gives what is in the way as long as it finds nothing. */
  async function waitFor<Found extends object>(find: () => Promise<Found | string>): Promise<Found> {
    const end = phone.runtime.now() + patience;
    for (;;) {
      const found = await find();
      if (typeof found === 'object') return found;
      if (phone.runtime.now() > end) throw new Error(`${found}. The screen shows ${describeScreen()}`);
      await waitABit();
    }
  }

  const waitUntil = (isTrue: () => boolean, fault: string) =>
    waitFor(async () => (isTrue() ? {} : fault)).then(() => {});

  const see = (text: Wanted) => waitUntil(() => isShown(phone, text), `"${text}" isn't on the screen`);

  async function press(
    name: string,
    choose: (visible: Placed[]) => Placed | undefined,
    pause?: number,
  ): Promise<Placed> {
    let last = '';
    const [target, touched] = await waitFor<[Placed, Placed]>(async () => {
      const visible = listVisible(phone.views);
      const target = choose(visible);
      if (!target) return `${name} isn't on the screen`;
      // People don't aim at what is moving.
      const place = `${target.node.tag} ${centerOf(target.frame)}`;
      const isMoving = place !== last;
      last = place;
      if (isMoving || (await reveal(phone, target))) return `${name} keeps moving`;
      const touched = aim(phone, target, visible);
      if (typeof touched !== 'string') return [target, touched];
      // A sticky header may be above it. What the keyboard covers must be reached without scrolling.
      if (!phone.views.fields.isKeyboardOpen) await reveal(phone, target, true);
      return `${name} ${touched}`;
    });
    await touch(phone, touched, centerOf(target.frame), pause);
    return target;
  }

  /** For what needs no place on the screen. */
  const act = async (run: (phone: Phone) => void) => {
    run(phone);
    await phone.runtime.pass(rest);
  };

  return {
    get phone() {
      return phone;
    },
    readTexts: () => readTexts(phone),
    see,
    gone: text => waitUntil(() => !isShown(phone, text), `"${text}" is still on the screen`),

    async tap(text) {
      await see(text);
      const alert = phone.controls.readAlert();
      const button = alert?.buttons.find(label => matches(text, label));
      if (button === undefined) await press(`"${text}"`, visible => findText(visible, text));
      else await act(() => alert!.press(button));
    },

    async doubleTap(text) {
      await see(text);
      const { frame } = await press(`"${text}"`, visible => findText(visible, text), doublePress);
      const touched = findTouched(listVisible(phone.views), centerOf(frame));
      if (touched) await touch(phone, touched, centerOf(frame));
    },

    async type(value, field) {
      const isWanted = ({ placeholder, accessibilityLabel }: Record<string, Any>) =>
        field === undefined || matches(field, placeholder) || matches(field, accessibilityLabel);
      const { node } = await press(`The field "${field ?? ''}"`, visible =>
        visible.find(placed => isField(placed.node) && isWanted(placed.node.props)),
      );
      await act(({ views }) => views.fields.type(node, value));
      await waitFor(async () => {
        const { y, height } = phone.views.frameOf(node);
        const covered = Math.round(y + height - phone.views.keyboardTop);
        if (covered > 0) return `The keyboard covers ${covered} of the field's ${height} points`;
        const visible = listVisible(phone.views);
        const placed = visible.find(it => it.node.tag === node.tag);
        if (!placed) return {};
        const [middle, center] = centerOf(placed.frame);
        if (!contains(placed.clip, [middle, center])) return 'The field is out of sight';
        // Such as a button above the keyboard. The field's own button may lie below its text.
        const { paddingBottom = 0 } = placed.node.props;
        const touched = findTouched(visible, [middle, y + height - paddingBottom - 2]);
        if (!touched || isInside(touched, node)) return {};
        // On a small phone, there may be no room for all of a tall field.
        const room = touched.frame.y - placed.clip.y;
        return height > room ? {} : `The field's end is covered by ${touched.node.name}`;
      });
    },

    async scroll(text) {
      await waitFor(async () => {
        if (isShown(phone, text)) return {};
        await scrollOn(phone, listVisible(phone.views));
        return `"${text}" isn't in the list`;
      });
    },

    back: () =>
      act(({ emit, views: { fields } }) =>
        fields.isKeyboardOpen ? fields.closeKeyboard() : emit('hardwareBackPress', null),
      ),
    link: url => act(({ controls }) => controls.openLink(url)),
    push: payload => act(({ controls }) => controls.push(payload)),
    offline: isOffline => act(({ controls }) => controls.connect(!isOffline)),
    background: () => act(({ controls }) => controls.leaveApp()),
    foreground: () => act(({ controls }) => controls.returnToApp()),

    async restart(launch) {
      phone.stop();
      if (launch) prepareLaunch(options, launch);
      await start();
    },

    async settle() {
      let last = '';
      let repeats = 0;
      await waitFor(async () => {
        if (phone.network.pending === 0) await phone.runtime.pass(rest);
        const next = describeScreen();
        repeats = next === last && phone.network.pending === 0 ? repeats + 1 : 0;
        last = next;
        return repeats < 3 ? 'Something keeps loading or changing' : {};
      });
    },
  };
}
