// The crash-reporting client, shared by native and web.

import { serializePromise } from '@/lib/async/serializePromise';
import { http } from '@/platform/http';
import { makeReport } from './report';
import type { Breadcrumb, Crash, CrashDetails, CrashReport } from './types';

interface Service {
  address: string;
  /** Where reports wait for the next start when the service can't be reached. */
  file: {
    /** An empty text when there is no file yet. */
    read(): Promise<string>;
    write(text: string): Promise<void>;
  };
}

const breadcrumbsKept = 32;
const reportsKept = 20;

export function createCrash({ address, file }: Service): Crash {
  let isStarted = false;
  let key: string | undefined;
  let clean = (report: CrashReport): CrashReport | false => report;
  const launch: Partial<Pick<CrashReport['Details'], 'User' | 'Version' | 'CustomData'>> = {};
  const breadcrumbs: (Breadcrumb & { timestamp: number })[] = [];
  /** What was reported before the start. */
  let early: CrashReport[] = [];
  /** Reports in the form in which they leave, until the service has taken them. */
  let waiting: string[] = [];
  let isFileBehind = false;

  const inTurn = serializePromise((work: () => Promise<void>) => work());

  function keepWaiting(reports: string[]) {
    waiting = reports.slice(-reportsKept);
    isFileBehind = true;
    inTurn(async () => {
      if (!isFileBehind) return;
      isFileBehind = false;
      await file.write(waiting.join('\n'));
    }).catch(error => console.warn("Unsent crash reports couldn't be saved", error));
  }

  async function post(text: string) {
    try {
      const headers = { 'content-type': 'application/json', 'x-api-key': key ?? '' };
      const { status } = await http(address, { method: 'POST', headers, body: text });
      if (status !== 200) throw new Error(`The crash service answered with status ${status}`);
      keepWaiting(waiting.filter(it => it !== text));
    } catch (error) {
      console.warn("A crash report couldn't be sent; the next launch tries again", error);
    }
  }

  function leave({ OccurredOn, Details }: CrashReport) {
    if (!key) return;
    const CustomData = { ...launch.CustomData, ...Details.CustomData };
    const report = clean({ OccurredOn, Details: { ...Details, ...launch, CustomData } });
    if (!report) return;
    const text = JSON.stringify(report);
    // Stored before it is sent, since the app may be killed before the reply.
    keepWaiting([...waiting, text]);
    post(text);
  }

  async function sendKept() {
    const kept = (await file.read()).split('\n').filter(Boolean);
    waiting = [...kept, ...waiting];
    kept.forEach(post);
  }

  /** A failure here must not add to the one that is being reported. */
  function quietly(work: () => void) {
    try {
      work();
    } catch (error) {
      console.error("A crash report can't be made", error);
    }
  }

  return {
    init({ apiKey }) {
      key = apiKey;
      if (isStarted) return;
      isStarted = true;
      if (key) inTurn(sendKept).catch(error => console.warn("Earlier crash reports can't be read", error));
      for (const report of early) quietly(() => leave(report));
      early = [];
    },
    setCustomData: CustomData => void Object.assign(launch, { CustomData }),
    setUser: User => void Object.assign(launch, { User }),
    setVersion: Version => void Object.assign(launch, { Version }),
    beforeSend(hook) {
      clean = hook;
    },
    breadcrumb(breadcrumb) {
      breadcrumbs.push({ ...breadcrumb, timestamp: Date.now() });
      if (breadcrumbs.length > breadcrumbsKept) breadcrumbs.shift();
    },
    send(error, details: CrashDetails = {}) {
      console.error('Crash report', details.tags ?? [], error);
      quietly(() => {
        const report = makeReport(error, details, [...breadcrumbs]);
        if (isStarted) leave(report);
        else early = [...early, report].slice(-reportsKept);
      });
    },
  };
}
