/*
 * Shows the cells, barcode views and modals of check-in against a store filled by hand. The
 * fixtures come first: choices of events, cases of loading and selection, and people, which state
 * then joins by their ids. The story components pass little more than ids, and the records for
 * them lie in that state, so an id changed in one place must be changed in the others. Modals are
 * wrapped by opened, which gives them the visibility state they need. All stories share the one
 * state and the check-in reducer.
 */
import { type ComponentType, useState } from 'react';
import { action } from '@/catalogue/engine/action';
import type { CheckinIndividualEvent } from '@/hmt/core/apiTypes/checkinRecords';
import { ApiStatus, defaultModuleState, type ModuleMeta } from '@/hmt/core/entities/status';
import type { ModuleState } from '@/hmt/core/store/state';
import { checkinIndividualEventModule } from '@/hmt/events/checkin/checkinIndividualEventModule';
import { checkinReducer } from '@/hmt/events/checkin/checkinState';
import { AlreadyCheckedInModal } from '@/hmt/events/checkin/family/AlreadyCheckedInModal';
import { CheckinNewFamilyView, CheckinNoEventsView } from '@/hmt/events/checkin/family/barcodeViews';
import { CheckinAnnouncementModal } from '@/hmt/events/checkin/family/CheckinAnnouncementModal';
import { CheckinFamilyMemberCell } from '@/hmt/events/checkin/family/CheckinFamilyMemberCell';
import { CheckinIndividualEventCell } from '@/hmt/events/checkin/family/CheckinIndividualEventCell';
import { CheckinPhotoPrompt } from '@/hmt/events/checkin/photoPrompt/CheckinPhotoPrompt';
import { TextRecipientCell } from '@/hmt/events/checkin/recipients/TextRecipientCell';
import { SecurityDetailsModal } from '@/hmt/events/checkin/success/SecurityDetailsModal';
import { Button } from '@/hmt/kit/buttons/Button';
import { SectionList } from '@/hmt/kit/lists/SectionList';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { Box } from '@/hmt/kit/primitives/Box';
import { moduleStories } from './moduleStories';
import { Variants } from './Variants';

/**
 * The same object is put into each event that choiceOf builds, so it must not be mutated.
 */
const checkin = { checkinType: 'PRECHECK', checkinPrecheckType: 'BARCODE', announcement: null };

/** A choice of the person with the id 1. */
const choiceOf = (eventId: number, name: string, more: object = {}) =>
  ({
    id: `1:${eventId}:0`,
    individualId: 1,
    eventId,
    assignmentId: null,
    start: `2026-03-08T${eventId === 6 ? '11' : '09'}:00:00`,
    end: '2026-03-08T12:00:00',
    event: { name, group: { id: 1, name: 'Breakwater Table' }, checkin },
    ...more,
  }) as unknown as CheckinIndividualEvent;

/**
 * The extra fields are spread last in choiceOf and may replace the built ones. The last entry
 * depends on that: choiceOf(0, '') would give the id 1:0:0 and an event, and the overrides turn it
 * into 1:0:7 with an assignment and no event. The sixth has its checkin on the choice itself,
 * apart from the one inside its event.
 */
const choices = [
  choiceOf(1, 'Stories in the Dory', { suggestedEvent: true }),
  choiceOf(2, 'Open Church, with coffee in the hall afterwards'),
  choiceOf(3, 'Paper boats', { eventFull: true }),
  choiceOf(4, 'Behind the glass', { ratioHold: true }),
  choiceOf(5, 'Behind the glass, for its leader', { ratioHold: true, isLeader: true }),
  choiceOf(6, 'At the time of another check-in', { checkin: { isPrecheck: false, securityCode: 'K7QM' } }),
  choiceOf(0, '', {
    id: '1:0:7',
    eventId: null,
    assignmentId: 7,
    event: null,
    assignment: { positionName: 'Greeter', teamName: 'Welcome' },
  }),
];

/**
 * The position decides whose case it is: index + 1 is the id of the person, so the first row
 * belongs to person 1. An eighth row would need an eighth name in people. The number at the end
 * says how many choices, counted from the first, are selected. "Reloading" gives no items and so
 * keeps the default one, while "Loading" empties the list; that is the difference between the two.
 */
const firstCases: [name: string, meta: Partial<ModuleMeta>, selected: number][] = [
  ['Nothing selected', { status: ApiStatus.Success }, 0],
  ['One event', { status: ApiStatus.Success }, 1],
  ['Several events', { status: ApiStatus.Success }, 2],
  ['Loading', { status: ApiStatus.Loading, items: [] }, 0],
  ['Reloading', { status: ApiStatus.Loading, paging: { ...defaultModuleState.paging, page: 1 } }, 1],
  ['No events', { status: ApiStatus.Success, items: [] }, 0],
  ['Failed', { status: ApiStatus.Failure, items: [] }, 0],
];

/**
 * The ids run from 1 to 7, one for each row of firstCases. The phones serve the recipient cells:
 * person 1 has a number and a carrier, person 2 a number only, and from person 3 on the comparison
 * makes mobile false.
 */
const people = ['Hannah', 'Ivy', 'Jonah', 'Daniel', 'Ruth', 'Miriam', 'Tobias'].map((firstName, index) => ({
  id: index + 1,
  familyId: 1,
  firstName,
  lastName: 'Marsh',
  name: `${firstName} Marsh`,
  images: { thumbnail: null, medium: null },
  phone:
    index === 0 ? { mobile: '+19025550141', mobileCarrierId: 1 } : { mobile: index === 1 && '+19025550142' },
}));

/**
 * Turns a list into the record by id that the store's entities use. If two items share an id, the
 * later one replaces the earlier.
 */
const byId = <Item extends { id: number | string }>(items: Item[]) =>
  Object.fromEntries(items.map(item => [item.id, item]));

/**
 * The list keys come from the module's own getKey, so they follow its format without repeating it
 * here. In the meta, the defaults come first, then one item, then the case, so a case's own items
 * win. The check-in part starts from what the reducer returns for an undefined state, and only
 * selectedEvents is replaced: person 3 gets the choices 1:1:0 and 1:2:0, person 1 an empty record.
 * The cast is needed because the records hold only some of their fields.
 */
const state = {
  entities: { individuals: byId(people), checkinIndividualEvents: byId(choices) },
  appConfig: { currentUserId: 1, tokens: { accessToken: '', refreshToken: '' } },
  modules: Object.fromEntries(
    firstCases.map(([, meta], index) => [
      checkinIndividualEventModule.getList.getKey({ id: index + 1 }),
      { calls: 0, run: 0, stored: 0, meta: { ...defaultModuleState, items: ['1:1:0'], ...meta } },
    ]),
  ),
  checkin: {
    ...checkinReducer(undefined, { type: '' }),
    selectedEvents: Object.fromEntries(
      firstCases.map(([, , selected], index) => [index + 1, byId(choices.slice(0, selected))]),
    ),
  },
} as unknown as Partial<ModuleState>;

const press = action('Press');

/**
 * Uses the same index + 1 as state does, so each cell finds the list and the selection of its own
 * case.
 */
const Family = () => (
  <Variants
    variants={Object.fromEntries(
      firstCases.map(([name], index) => [
        name,
        <CheckinFamilyMemberCell individualId={index + 1} key={name} onPress={press} />,
      ]),
    )}
  />
);

/**
 * The section lists ids and not records; the records are in state under the same ids.
 */
const sections = [{ title: '9:00 AM', data: choices.map(({ id }) => id) }];
/**
 * Only the first choice counts as selected. The time in checkedInEventTimes must equal, character
 * for character, the start that choiceOf builds for event 6, the only one at 11:00; otherwise no
 * choice falls on an occupied time.
 */
const cellProps = {
  getIsSelected: (id: string) => id === choices[0]!.id,
  onPress: press,
  onCheckedInTimePress: action('Warn'),
  checkedInEventTimes: { '2026-03-08T11:00:00': true },
} as const;

const Choices = () => (
  <SectionList
    cellComponent={CheckinIndividualEventCell}
    cellProps={cellProps}
    sections={sections}
    variant="elevated"
  />
);

/**
 * The ids pick people by their phones: 1 has a carrier, 2 lacks one, 3 has no number, and the last
 * cell gets no id at all.
 */
const Recipients = () => (
  <Variants
    variants={{
      'Can be chosen': <TextRecipientCell id={1} isSelected={false} onPress={press} />,
      Chosen: <TextRecipientCell id={1} isSelected onPress={press} />,
      'Without a carrier': <TextRecipientCell id={2} isSelected={false} onPress={press} />,
      'Without a number': <TextRecipientCell id={3} isSelected={false} onPress={press} />,
      Nobody: <TextRecipientCell isSelected={false} onPress={press} />,
    }}
  />
);

const retry = action('Retry');

const announcement = {
  title: 'A word from Abby Zwicker',
  body: '<p>We paint today. <b>Old sleeves</b> are best.</p>',
};

/** Open at first, so that the catalogue's run sees it. */
const opened = <Props extends OpenedModalProps>(
  Modal: ComponentType<Props>,
  props: Omit<Props, keyof OpenedModalProps>,
) =>
  function Opened() {
    // Each wrapped modal has its own flag, and the button above it brings the modal back after it
    // was closed.
    const [isVisible, setIsVisible] = useState(true);
    // The flag and onClose come after the given props, so those cannot replace them. The cast is
    // there because TypeScript cannot prove that a generic Props is whole again after Omit and a
    // spread.
    const all = { ...props, isVisible, onClose: () => setIsVisible(false) } as unknown as Props;
    return (
      <Box padding>
        <Button onPress={() => setIsVisible(true)} text="Open" />
        <Modal {...all} />
      </Box>
    );
  };

/**
 * The calls of opened run once, when the module loads. Called during a render, they would create a
 * new component type each time, and React would remount it and lose its visibility. The security
 * details use 1:6:0, the only choice with a security code.
 */
export const checkinStories = moduleStories(
  'Church management|Check-in',
  {
    Family,
    Choices,
    Recipients,
    'New family': () => <CheckinNewFamilyView hasFailed={false} onRetry={retry} />,
    'No events': () => <CheckinNoEventsView hasFailed={false} onRetry={retry} />,
    'Failed to load': () => <CheckinNoEventsView hasFailed onRetry={retry} />,
    Announcement: opened(CheckinAnnouncementModal, announcement),
    'Already checked in': opened(AlreadyCheckedInModal, { individualId: 2 }),
    'Photo prompt': opened(CheckinPhotoPrompt, {}),
    'Security details': opened(SecurityDetailsModal, { eventId: '1:6:0' }),
  },
  { state, areaReducers: { checkin: checkinReducer } },
);
