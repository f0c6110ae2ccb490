/*
 * Shows the rows of needed items and the action bar that goes with them, against a store built by
 * hand. The items get their ids from their place in the list and are stored under those ids, so
 * the list is handed ids alone while the records sit in the state. The bar's mode lives in a
 * context, which is why each variant has its own provider.
 */
import { useEffect } from 'react';
import type { ModuleState } from '@/hmt/core/store/state';
import { NeedItemRow } from '@/hmt/groups/needs/NeedItemRow';
import {
  ActionBarContextProvider,
  ActionBarType,
  useActionBarContext,
} from '@/hmt/groups/publicNeeds/ActionBarContext';
import { PublicNeedsActionBar } from '@/hmt/groups/publicNeeds/PublicNeedsActionBar';
import { publicNeedsReducer } from '@/hmt/groups/publicNeeds/publicNeedsState';
import { List } from '@/hmt/kit/lists/List';
import { Box } from '@/hmt/kit/primitives/Box';
import { allow, createGroupState } from './groupRecords';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * Ids count from 1 and dates from 14 March 2026, so the third item gets id 3 and 2026-03-16. Past
 * eighteen items the day would run beyond 31.
 */
const items = [
  { name: 'Vegetable soup', assignee: 3, actions: allow('canRemoveAssignment', 'canDelete') },
  { name: 'Fish chowder', assignee: null, actions: allow('canChangeAssignment', 'canDelete') },
  {
    name: 'Pea soup, in the pot that belongs to the church',
    assignee: null,
    actions: allow('canAssignSelf'),
  },
  { name: 'Bread', assignee: null, actions: {} },
].map((item, index) => ({ ...item, id: index + 1, needId: 1, date: `2026-03-${14 + index}` }));

const itemIds = items.map(({ id }) => id);

const group = createGroupState({});
/**
 * Need 1 lists the same ids that are used as keys in needItems, and the items point back with
 * needId 1; keep the three in step. The cast through unknown means the compiler checks none of
 * these records.
 */
const state = {
  ...group,
  publicNeeds: { campus: 0, selectedItems: { 1: true, 2: true } },
  entities: {
    ...group.entities,
    needs: { 1: { id: 1, name: 'Soup', groupId: 7, items: itemIds } },
    needItems: Object.fromEntries(items.map(item => [item.id, item])),
  },
} as unknown as Partial<ModuleState>;

const Items = () => <List cellComponent={NeedItemRow} items={itemIds} />;

function Bar({ type }: { type: ActionBarType }) {
  const [, setType] = useActionBarContext();
  // The mode is set after the first render, so the bar renders once with the provider's own
  // starting mode before it gets this one.
  useEffect(() => setType(type), [setType, type]);
  return <PublicNeedsActionBar />;
}

const bars = { Selecting: 'cart', Reviewing: 'signup', 'After signing up': 'view' } as const;

const ActionBars = () => (
  <Variants
    isWide
    variants={Object.fromEntries(
      Object.entries(bars).map(([title, name]) => [
        title,
        <ActionBarContextProvider key={name}>
          <Box>
            <Bar type={ActionBarType[name]} />
          </Box>
        </ActionBarContextProvider>,
      ]),
    )}
  />
);

export const needStories = moduleStories(
  'Church management|Need',
  { Items, 'Action bar': ActionBars },
  { state, areaReducers: { publicNeeds: publicNeedsReducer } },
);
