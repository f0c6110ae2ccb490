// Helpers for reading Kotlin and Swift without a compiler.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Parameter } from './types';

const brackets: Record<string, string> = { '{': '}', '(': ')', '[': ']', '<': '>' };

/** Where the string that starts at `from` ends. */
function endOfString(text: string, from: number): number {
  if (text.startsWith('"""', from)) {
    const end = text.indexOf('"""', from + 3);
    return end < 0 ? text.length : end + 3;
  }
  let at = from + 1;
  while (at < text.length && text[at] !== '"') at += text[at] === '\\' ? 2 : 1;
  return at + 1;
}

/** Puts spaces in place of the comments. */
export function blankComments(text: string): string {
  let result = '';
  for (let at = 0; at < text.length; ) {
    let end = at + 1;
    if (text[at] === '"') end = endOfString(text, at);
    else if (text.startsWith('//', at) || text.startsWith('/*', at)) {
      const close = text[at + 1] === '/' ? text.indexOf('\n', at) : text.indexOf('*/', at) + 2;
      end = close <= at ? text.length : close;
      result += text.slice(at, end).replace(/[^\n]/g, ' ');
      at = end;
      continue;
    }
    result += text.slice(at, end);
    at = end;
  }
  return result;
}

/** The place after the bracket that closes the one at `open`. */
export function endOfBracket(text: string, open: number): number {
  const opening = text[open]!;
  const closing = brackets[opening];
  let depth = 0;
  for (let at = open; at < text.length; at++) {
    if (text[at] === '"') at = endOfString(text, at) - 1;
    else if (text[at] === opening) depth++;
    else if (text[at] === closing && text[at - 1] !== '-' && --depth === 0) return at + 1;
  }
  return text.length;
}

/** Splits at the commas that are in no bracket. */
export function splitList(text: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const [at, char] of [...text].entries()) {
    if (char in brackets) depth++;
    else if (Object.values(brackets).includes(char) && text[at - 1] !== '-') depth--;
    if (char === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += char;
  }
  return parts.map(part => part.trim()).filter(Boolean);
}

/** Such as `options: Options?`, with Swift's labels and annotations before it. */
export function readParameter(text: string): Parameter {
  const [declared = '', initial] = text.split(/\s=\s/);
  const colon = declared.indexOf(':');
  const names = (colon < 0 ? declared : declared.slice(0, colon)).trim().split(/\s+/);
  const type = colon < 0 ? '' : declared.slice(colon + 1).trim();
  return { name: names.at(-1)!, type, isOptional: initial !== undefined || type.endsWith('?') };
}

/** Tests, and code that is generated for all platforms. */
const skipped =
  /^(node_modules|build|test|tests|androidTest|Tests|Benchmarks|__tests__|__mocks__|example|FBReactNativeSpec)$/;

/** All files below the folder whose names match. */
export function listFiles(folder: string, name: RegExp): string[] {
  return readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return skipped.test(entry.name) ? [] : listFiles(path, name);
    return name.test(entry.name) ? [path] : [];
  });
}
