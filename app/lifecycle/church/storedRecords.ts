// Parses the stored church records. An unreadable one is reported and counts as missing.

import { checkStoredTenant, checkStoredTenants } from '@/app/services/mobile/checkTenant';
import type { Tenant } from '@/app/tenant/record';
import { ChainedError } from '@/lib/errors/chainedError';
import { sendManualRaygun } from '@/platform/crash/sendManualRaygun';

function read<Value>(text: string | null, check: (value: unknown) => Value): Value | null {
  if (text === null) return null;
  try {
    return check(JSON.parse(text));
  } catch (error) {
    sendManualRaygun(new ChainedError(error, "A stored church can't be read"));
    return null;
  }
}

function asChurch(value: unknown): Tenant {
  const church = checkStoredTenant(value);
  if (!church) throw new Error('It is no church');
  return church;
}

export const readChurch = (text: string | null) => read(text, asChurch);

export const readChurches = (text: string | null) =>
  read(text, value => {
    if (!Array.isArray(value)) throw new Error('It is no list');
    return checkStoredTenants(value);
  }) ?? [];
