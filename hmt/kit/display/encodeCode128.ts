import JsBarcode from 'jsbarcode';

/** The package writes its result into whatever object it gets. */
interface Target {
  encodings?: { data: string }[];
}

/** The bars as ones and zeros, or nothing for a text that is empty or has characters that Code 128 lacks. */
export function encodeCode128(value: string): string | undefined {
  const target: Target = {};
  // Without `valid` it throws.
  JsBarcode(target, value, { format: 'CODE128', valid: () => {} });
  return target.encodings?.[0]?.data || undefined;
}
