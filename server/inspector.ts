// The inspector's server: keeps what the app sends of its actions and state, and hands out the commands that testers
// type in the panel.
import { setTimeout as wait } from 'node:timers/promises';
import { Hono } from 'hono';
import type { InspectorEntry } from '@/app/core/devTools';
import type { World } from './world';
import { checkBody, has, isListOf, isText } from './wrongCall';

export interface InspectorState {
  /** The newest first, each with its number. */
  entries: (InspectorEntry & { id: number })[];
  /** The app's state when it last sent something. */
  appState: unknown;
  /** Those that the app hasn't fetched yet. */
  commands: string[];
}

export const createInspectorState = (): InspectorState => ({ entries: [], appState: null, commands: [] });

const kept = 200;
/** In milliseconds. An app that still waits for a command then asks again. */
const longestWait = 20_000;

const isEntries = isListOf(has({ name: isText, preview: isText }));

export function inspectorRoutes(world: () => World) {
  const routes = new Hono();

  routes.get('/entries', c => {
    const { entries, appState } = world().inspector;
    return c.json({ entries, appState });
  });

  routes.post('/entries', async c => {
    const body: { entries: InspectorEntry[]; appState: unknown } = await c.req.json().catch(() => undefined);
    checkBody(body, { entries: isEntries, appState: () => true });
    const { inspector } = world();
    for (const entry of body.entries) {
      inspector.entries.unshift({ ...entry, id: (inspector.entries[0]?.id ?? 0) + 1 });
    }
    inspector.entries.length = Math.min(inspector.entries.length, kept);
    inspector.appState = body.appState ?? inspector.appState;
    return c.json({});
  });

  routes.delete('/entries', c => {
    world().inspector.entries = [];
    return c.json({});
  });

  routes.post('/commands', async c => {
    const body = await c.req.json().catch(() => undefined);
    checkBody(body, { command: isText });
    world().inspector.commands.push(body.command);
    return c.json({});
  });

  // Answers as soon as there is a command.
  routes.get('/commands', async c => {
    const { signal } = c.req.raw;
    const endsAt = Date.now() + longestWait;
    while (!world().inspector.commands.length && !signal.aborted && Date.now() < endsAt) await wait(50);
    return c.json({ commands: signal.aborted ? [] : world().inspector.commands.splice(0) });
  });

  return routes;
}
