import { copyWithoutSecrets, secretKeysOfActions } from '@/app/core/errors/copyWithoutSecrets';

/** What may leave the phone of an action, the state or a result. */
export const withoutSecrets = <Value>(value: Value): Value =>
  copyWithoutSecrets(value, { secretKeys: secretKeysOfActions });
