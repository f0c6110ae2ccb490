// Shared steps of the journeys through the tab "Events".
import type { Opened } from './open';

/** Leaves only the events of that topic. Those of all topics go on for months, and only the next few are rendered. */
export async function showOnlyTopic({ app, phone }: Pick<Opened, 'app' | 'phone'>, topic: string) {
  await app.getByRole('button', { name: 'Filter' }).click();
  await app.getByRole('checkbox', { name: topic }).click();
  await app.getByRole('checkbox', { name: topic, checked: true }).waitFor();
  await phone('back');
}
