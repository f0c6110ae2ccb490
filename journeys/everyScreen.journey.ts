// End-to-end test that opens everything in the demo's largest church: each list, each kind of item and each route. The
// screens of church management have journeys of their own.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { content, findContainers, linkTo, openAsHannah, openWithExplorer } from './support/everyScreen';

/** The lists and screens that people of the campus can get to from the tabs. */
const reachable = `with recursive reachable(id) as (
  select child from container_children where parent = '*'
  union
  select child from container_children join reachable on parent = id join containers on child = uuid
    where campus is null or campus = ?
)`;

const findReachable = (campus: string) =>
  content
    .prepare(
      `${reachable} select id from reachable where id not in (select child from container_children where parent = '*')`,
    )
    .pluck()
    .all(campus)
    .map(linkTo);

/** One of those that have the same parts, such as a recording and a text. */
const findItemOfEachKind = (campus: string) =>
  content
    .prepare(
      `${reachable} select parent, child, (select group_concat(distinct type) from item_properties where item = child) parts
       from container_children join reachable on parent = id where type = 'item' group by parts`,
    )
    .all(campus)
    .map(row => {
      const { parent, child } = row as { parent: string; child: string };
      return `${linkTo(parent)}/item/${child}`;
    });

test('every screen around the profile opens', async t => {
  const { explore, openOtherRoutes } = await openAsHannah(t, container => container === '');
  const starts = [{ message_uuid: 'message-7' }, 'static/ProfileScreen'];
  // First all that presses lead to, since a route such as a gift's needs what the press hands to it.
  for (const start of starts) await explore(start);
  for (const start of starts) await openOtherRoutes(start);
});

test('every screen of the content opens', async t => {
  const { app, visit } = await openWithExplorer(t, () => false);
  const visited = new Set<string>();
  const campuses = content.prepare('select name, uuid from campus').all() as {
    name: string;
    uuid: string;
  }[];
  for (const { name, uuid } of campuses) {
    await visit(findContainers('select_campus')[0]!);
    await app.getByRole('checkbox', { name }).click();
    await app.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    const links = [...findReachable(uuid), ...findItemOfEachKind(uuid)].filter(link => !visited.has(link));
    // Half of them in each scheme, one scheme after the other: a switch renders all open screens anew.
    for (const [half, scheme] of (['light', 'dark'] as const).entries()) {
      for (const link of links.filter((_, index) => index % 2 === half)) {
        visited.add(link);
        const { text } = await visit(link, scheme);
        assert.doesNotMatch(text, /that content is not currently available/, link);
      }
    }
  }
});
