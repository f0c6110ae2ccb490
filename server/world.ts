// The demo services' state. Each server has its own world, so that journeys can run in parallel.
import { createGraphqlState, type GraphqlState } from './graphql/state';
import { type CallMode, createHmtState, type HmtState, type SignInMode } from './hmt/state';
import { createIdentityState, type IdentityState } from './identity/state';
import { createInspectorState, type InspectorState } from './inspector';
import { createMobileState, type MobileState } from './mobile/state';

/** A rule for calls that shall be slow, fail or break off. The first rule that fits a call counts. */
export interface CallRule {
  method?: string;
  /** The start of the path: "/content" covers every content file. */
  path: string;
  /** How many calls the rule is good for; without it, for all. */
  times?: number;
  /** Milliseconds before anything is answered. */
  delay?: number;
  status?: number;
  body?: unknown;
  /** Bytes of the answer after which the connection is cut. */
  cutAfter?: number;
  /** How many bytes of the answer leave in a second. */
  rate?: number;
  /** How many fitting calls pass untouched before the rule holds. */
  after?: number;
  /** What a call changes is changed at once, but nobody hears of it until the answers are released. */
  hold?: boolean;
}

export interface Switches {
  calls: CallRule[];
  /** The version of its content that a church has published last, by keyword; "1" for all others. */
  published: Record<string, string>;
  /** Seconds for which access tokens are good that are given from now on. */
  tokenLife: number;
  /** Done once, with the next call of the identity service. */
  identity: 'spendRefreshTokens' | 'forgetSessions' | null;
  /** The next page of messages says that all earlier ones are outdated; or a message in each page can't be read. */
  messages: 'cacheInvalid' | 'brokenRecord' | null;
  /** Calls of the GraphQL API get status 503, or only bookmark changes or statements are refused. */
  graphql: 'failCalls' | 'refuseWrites' | 'failStatements' | null;
  /** Answers to polls get status 500. */
  areAnswersRefused: boolean;
  /**
   * The versions of the app and its script bundle that are announced as current, instead of the ones that
   * ask.
   */
  app: { version: string } | null;
  bundle: { version: string; forced?: boolean } | null;
  /** How the church-management service lets people in, and how it answers their calls. */
  hmtSignIn: SignInMode;
  hmtCalls: CallMode;
}

export const recorded = [
  'events',
  'crashes',
  'texts',
  'emails',
  'operations',
  'prechecks',
  'wrongCalls',
] as const;
export type Recorded = (typeof recorded)[number];

export interface World {
  scenario: string;
  /** What the demo takes for the present: services, talks and outings are dated from here. */
  now: Date;
  switches: Switches;
  identity: IdentityState;
  mobile: MobileState;
  hmt: HmtState;
  graphql: GraphqlState;
  inspector: InspectorState;
  /** When each live event's latest broadcast began, in milliseconds by the real clock. */
  broadcasts: Map<string, number>;
  /** Lets go of the answers that are held back. */
  held: (() => void)[];
  /** What the app reported, what was sent to its user’s phone, its GraphQL operations, families' pre-checks, and calls that no service knows. The newest first. */
  recorder: Record<Recorded, unknown[]>;
}

/** Seeds of the worlds that can be started by name. */
const scenarios: Record<string, () => Omit<World, 'scenario' | 'now'>> = {
  demo: () => {
    const identity = createIdentityState();
    return {
      switches: {
        calls: [],
        published: {},
        tokenLife: 600,
        identity: null,
        messages: null,
        graphql: null,
        areAnswersRefused: false,
        app: null,
        bundle: null,
        hmtSignIn: 'normal',
        hmtCalls: 'normal',
      },
      identity,
      mobile: createMobileState(),
      hmt: createHmtState(),
      graphql: createGraphqlState(identity),
      inspector: createInspectorState(),
      broadcasts: new Map(),
      held: [],
      recorder: {
        events: [],
        crashes: [],
        texts: [],
        emails: [],
        operations: [],
        prechecks: [],
        wrongCalls: [],
      },
    };
  },
};

export const scenarioNames = Object.keys(scenarios);

export const isScenario = (name: unknown): name is string =>
  typeof name === 'string' && Object.hasOwn(scenarios, name);

export function createWorld(scenario: string, now: Date): World {
  if (!isScenario(scenario)) {
    throw new Error(`No scenario "${scenario}". There are: ${scenarioNames.join(', ')}`);
  }
  return { scenario, now, ...scenarios[scenario]!() };
}
