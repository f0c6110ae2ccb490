// Makes native values values of the app's own JavaScript, whose `instanceof` knows no others.
import type { Any, Runtime } from '@/phones/types';

export function convertToScript(
  global: Record<string, Any>,
  schedule: Runtime['schedule'],
): (value: unknown) => Any {
  const isPlain = (value: object) => {
    const prototype = Object.getPrototypeOf(value);
    return prototype === Object.prototype || prototype === null;
  };

  return function toScript(value: unknown): Any {
    if (typeof value !== 'object' || value === null) return value;
    if (value instanceof Promise) {
      return new global.Promise((resolve: (result: Any) => void, reject: (error: Any) => void) => {
        // In a task of its own, as native results arrive.
        value.then(
          result => schedule(() => resolve(toScript(result))),
          error => schedule(() => reject(toScript(error))),
        );
      });
    }
    if (value instanceof Uint8Array) return global.Uint8Array.from(value);
    if (value instanceof Error) {
      const { name, message, stack } = value;
      return Object.assign(new global.Error(message), { ...value, name, stack });
    }
    if (Object.getPrototypeOf(value) === Array.prototype) {
      return global.Array.from(value as unknown[], toScript);
    }
    if (!isPlain(value)) return value;
    const converted = new global.Object();
    for (const [name, item] of Object.entries(value)) converted[name] = toScript(item);
    return converted;
  };
}
