// Adds latin1 to TextDecoder, which libraries request at load time; some native JS engines support only
// UTF-8.
interface Decoder {
  decode(bytes?: Uint8Array, options?: object): string;
}

const scope = globalThis as unknown as { TextDecoder: new (label?: string, options?: object) => Decoder };
const Known = scope.TextDecoder;

function isKnown(label: string): boolean {
  try {
    return Boolean(new Known(label));
  } catch {
    return false;
  }
}

const names = ['latin1', 'iso-8859-1'];

if (!isKnown('latin1')) {
  scope.TextDecoder = class extends Known {
    private readonly isLatin1: boolean;

    constructor(label = 'utf-8', options?: object) {
      const isLatin1 = names.includes(label.toLowerCase());
      super(isLatin1 ? 'utf-8' : label, options);
      this.isLatin1 = isLatin1;
    }

    override decode(bytes?: Uint8Array, options?: object): string {
      if (!this.isLatin1) return super.decode(bytes, options);
      return Array.from(bytes ?? [], byte => String.fromCharCode(byte)).join('');
    }
  };
}
