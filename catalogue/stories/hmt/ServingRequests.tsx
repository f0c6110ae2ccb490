/*
 * Shows the choices offered when declining an assignment, and a checklist of people to send a
 * request to. The decline options are found by assignment id in a store where the variants' titles
 * serve as ids. The checklist works on plain items and a separate map of checked ids.
 */
import type { ModuleState } from '@/hmt/core/store/state';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { DeclineAssignmentOptions } from '@/hmt/serving/assignment/DeclineAssignmentOptions';
import { useChecklist } from '@/hmt/serving/requests/checklist';
import { SectionChecklist } from '@/hmt/serving/requests/SectionChecklist';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * Without further arguments the reasons are an empty list, not undefined.
 */
const replacement = (allowed: boolean, ...reasons: string[]) => ({
  canFindReplacement: { allowed, reasons },
});

/** What the server allows, by the variants' titles. */
const options = {
  'Everything is allowed': replacement(true),
  'A swap is pending': replacement(true, 'HAS_ACTIVE_SWAP_REQUEST'),
  'A replacement is pending': replacement(true, 'HAS_ACTIVE_REPLACEMENT_REQUEST'),
  'The team forbids both': replacement(false),
};

const state = {
  entities: {
    servingAssignments: Object.fromEntries(
      Object.entries(options).map(([id, actions]) => [id, { id, actions, scheduleId: 1 }]),
    ),
  },
} as unknown as Partial<ModuleState>;

const DeclineOptions = () => (
  <Variants
    isWide
    variants={Object.fromEntries(
      Object.keys(options).map(id => [id, <DeclineAssignmentOptions assignmentId={id} key={id} />]),
    )}
  />
);

/**
 * The section id is the length of its name: 7 for Welcome, 16 for Sound and Stream. A new section
 * needs a name of another length, or it would share an id. The item id is the index, which tells
 * apart the two rows for the same person.
 */
const recipients = [
  ['Welcome', 'Aisling Doyle', 'Red door'],
  ['Sound and Stream', 'Clarence Mosher', 'Sound desk'],
  ['Welcome', 'Kofi Asante', 'Coffee'],
  ['Welcome', 'Kofi Asante', 'Hymn books'],
].map(([sectionName = '', text = '', subtext = ''], id) => ({
  id,
  sectionId: sectionName.length,
  sectionName,
  text,
  subtext,
}));

/**
 * Id 3, the last row, is left out and so starts unchecked.
 */
const everybodyButOne = { 0: true, 1: true, 2: true };

const Recipients = () => (
  <ScreenScrollView padBottom>
    <SectionChecklist checklistContext={useChecklist(everybodyButOne)} items={recipients} />
  </ScreenScrollView>
);

export const servingRequestStories = moduleStories(
  'Church management|Serving request',
  { 'Decline options': DeclineOptions, Recipients },
  { state },
);
