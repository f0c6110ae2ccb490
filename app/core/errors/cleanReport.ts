// Sanitizes a crash report before it is sent: removes secrets and data that debugging doesn't need.
import type { CrashReport } from '@/platform/crash/types';
import { DeviceUtil } from '@/platform/device';
import { Shell } from '@/platform/shell';
import { copyWithoutSecrets, secretKeysOfActions } from './copyWithoutSecrets';

/** What a text, and each part of a report, may take. */
const limits = { longestText: 4_000, room: 20_000 };

const copy = <Part>(part: Part, secretKeys?: string[]) => copyWithoutSecrets(part, { ...limits, secretKeys });

/** All places are in the one bundle, whose symbols the service holds for each version. */
const bundleFile = () => `file://${Shell.currentBundle}/main.${DeviceUtil.os}.jsbundle`;

/** Gives false, and so drops the report, when it can't be sure of it. */
export function cleanReport({ OccurredOn, Details }: CrashReport): CrashReport | false {
  const {
    Error: { StackTrace, ...error },
    CustomData,
    Breadcrumbs,
    ...launch
  } = Details;
  try {
    return {
      OccurredOn,
      Details: {
        ...copy(launch),
        Error: {
          ...copy(error),
          StackTrace: StackTrace.map(place => ({
            ...copy(place),
            FileName: bundleFile(),
          })),
        },
        CustomData: copy(CustomData),
        Breadcrumbs: Breadcrumbs.map(step =>
          copy(step, step.level === 'error' ? undefined : secretKeysOfActions),
        ),
      },
    };
  } catch (failure) {
    console.error("A crash report is dropped, since it can't be cleaned", failure);
    return false;
  }
}
