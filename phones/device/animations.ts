// Native animations. They take their time, and then their end value at once.
import type { Any, AnyFunction, Cancel, Subject } from '@/phones/types';
import { createAnimatedNodes } from '@/phones/views/animatedNodes';

const frame = 1000 / 60;

/** A spring has no set end. */
const springTime = 350;

/** Which part of an event's payload sets which value. */
interface EventMapping {
  nativeEventPath: string[];
  animatedValueTag: number;
}

export const animations: Subject = ({ runtime, views, emit }) => {
  const nodes = createAnimatedNodes({
    animate: views.animate,
    tell: (tag, value, offset) => emit('onAnimatedValueUpdate', { tag, value, offset }),
  });
  const running = new Map<number, (finished: boolean) => void>();

  function start(id: number, tag: number, config: Any, end: AnyFunction): void {
    let cancel: Cancel = () => {};
    const finish = (finished: boolean) => {
      running.delete(id);
      cancel();
      if (finished && config.type !== 'decay') nodes.set(tag, config.toValue ?? config.frames?.at(-1));
      end({ finished, ...nodes.get(tag) });
    };
    running.set(id, finish);
    // Endless ones only end when they are stopped.
    if (config.iterations === -1) return;
    const time = config.frames ? config.frames.length * frame : springTime;
    cancel = runtime.schedule(() => finish(true), time);
  }

  const events: { view: number; name: string; mapping: EventMapping }[] = [];
  views.onSend((node, event, payload) => {
    for (const { view, name, mapping } of events) {
      if (view !== node.tag || event !== `top${name.replace(/^(on|top)/, '')}`) continue;
      const value = mapping.nativeEventPath.reduce((part: Any, key) => part?.[key], payload);
      if (typeof value === 'number') nodes.set(mapping.animatedValueTag, value);
    }
  });

  const { get, set, connect, disconnect, ...others } = nodes;
  const module = {
    ...others.module,
    startOperationBatch() {},
    finishOperationBatch() {},
    startAnimatingNode: start,
    stopAnimation: (id: number) => running.get(id)?.(false),
    getValue: (tag: number, receive: AnyFunction) => receive(get(tag).value),
    setAnimatedNodeValue: set,
    connectAnimatedNodes: connect,
    disconnectAnimatedNodes: disconnect,
    addAnimatedEventToView: (view: number, name: string, mapping: EventMapping) =>
      void events.push({ view, name, mapping }),
    removeAnimatedEventFromView(view: number, name: string, tag: number) {
      const place = events.findIndex(
        it => it.view === view && it.name === name && it.mapping.animatedValueTag === tag,
      );
      if (place >= 0) events.splice(place, 1);
    },
  };
  // React Native asks for another name on each platform.
  return { reactNative: { NativeAnimatedModule: module, NativeAnimatedTurboModule: module } };
};
