// One phone on the catalogue page: an iframe with a development build that opens the catalogue.
import { useEffect, useState } from 'react';
import type { Session } from '@/catalogue/engine/session';
import { createQuietPhone, type QuietPhone } from '@/platform/simulated/quietPhone';
import type { PhoneState } from '@/platform/simulated/state';

/**
 * Of these props, `textSize` is the one that a running phone follows. The others are read when the
 * frame mounts, so a parent that changes them has to give the frame a new `key` as well.
 */
export interface FrameProps extends Pick<PhoneState, 'os' | 'textSize' | 'scheme'> {
  session: Session;
  isRefreshed: boolean;
}

export function AppFrame({ session, isRefreshed, os, textSize, scheme }: FrameProps) {
  // The initializer runs at mount and not at later renders, so the effects and the `ref` below
  // keep dealing with one and the same phone.
  const [{ phone, leave }] = useState(() => {
    // Knob values are strings, hence `String`: a dark frame holds `isDark` at 'true' and a light
    // one at 'false'. Without a scheme nothing is held, and the frame follows the session's own
    // value.
    const { shared, leave } = scheme
      ? inFrame(session, { isDark: String(scheme === 'dark') })
      : inFrame(session);
    // The refreshed look passes no override instead of setting the flag to true. Just the release
    // look forces it, to false.
    const devSettings = {
      isCatalogueEnabled: true,
      featureFlagOverrides: isRefreshed ? {} : { APP_UI_REFRESH: false },
    };
    const facts = { os, build: '.env', launchArgs: { devSettings: JSON.stringify(devSettings) } };
    const phone = createQuietPhone(() => {}, { ...facts, textSize, scheme });
    // `Object.assign` adds to the phone itself and returns it, so `phone.change` below still
    // reaches the object that the iframe gets. `isStoryAlone` is true for 'light' and 'dark', and
    // false without a scheme.
    return { phone: Object.assign(phone, { catalogue: { session: shared, isStoryAlone: !!scheme } }), leave };
  });
  useEffect(() => phone.change({ textSize }), [phone, textSize]);
  // `leave` is the effect's cleanup, not its body. As it stays the same function from mount on, it
  // runs when the frame unmounts and not between renders.
  useEffect(() => leave, [leave]);
  return (
    <iframe
      src="/app/development"
      title={scheme ?? 'Catalogue'}
      ref={(frame: (HTMLIFrameElement & { phone?: QuietPhone }) | null) => {
        // React calls this with null when the iframe goes, hence the check. It is a new function
        // at each render, so it runs again then, and assigns the same phone. The first time is in
        // the commit that inserts the iframe, before the page at `src` can have loaded.
        if (frame) frame.phone = phone;
      }}
    />
  );
}

/** The session as one frame sees it: with some knobs held, and until the frame is gone. */
function inFrame(session: Session, held: Record<string, string> = {}) {
  const ends = new Set<() => void>();
  let { turned } = session.state;
  // `held` is spread last, so it wins: { isDark: 'false', Look: 'release' } with { isDark: 'true'
  // } held gives { isDark: 'true', Look: 'release' }.
  let ownTurned = { ...turned, ...held };
  const shared: Session = {
    ...session,
    // A getter, because the spread above copies `state` as it is at that moment, and the frame
    // would be stuck with it.
    get state() {
      // Merging again just when the session has a new `turned` object keeps `ownTurned` identical
      // between changes, so whoever compares it by reference sees no false change. This relies on
      // the session replacing `turned` instead of altering it. The state around it is a new object
      // at each read, so compare its members and not the whole.
      if (turned !== session.state.turned) {
        turned = session.state.turned;
        ownTurned = { ...turned, ...held };
      }
      return { ...session.state, turned: ownTurned };
    },
    subscribe(listener) {
      const end = session.subscribe(listener);
      // An end stays in the set when the listener has called it too, so it has to bear a second
      // call from `leave`.
      ends.add(end);
      return end;
    },
  };
  // The session outlives the frame. Without this, it would go on calling listeners of a page that
  // is gone.
  const leave = () => {
    for (const end of ends) end();
  };
  return { shared, leave };
}
