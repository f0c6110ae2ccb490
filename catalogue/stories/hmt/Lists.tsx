/*
 * Shows lists that load page by page, lists of fixed ids and lists in sections. The loading ones
 * get their data and status from useModuleExecute and depend on the story's answer function, while
 * the others receive ids directly and find the people in the story's state. Cells are given as
 * components, so a list passes on ids and each cell looks after its own content. Components are
 * reused across stories, with a variant or a different answer making the difference.
 */
import { useRef, useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { useModuleExecute } from '@/hmt/core/entities/useModuleExecute';
import { Color } from '@/hmt/core/host/colors';
import { individualModule } from '@/hmt/core/records/individualModule';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { FixedActionButton } from '@/hmt/kit/lists/FixedActionButton';
import { List } from '@/hmt/kit/lists/List';
import { SectionList, type SectionListHandle } from '@/hmt/kit/lists/SectionList';
import type { Section } from '@/hmt/kit/lists/sections';
import type { ListVariant } from '@/hmt/kit/lists/variants';
import { Pill } from '@/hmt/kit/pickers/Pill';
import { PillBar } from '@/hmt/kit/press/PillBar';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { moduleStories } from './moduleStories';
import { answerPeople, createUnreliableAnswer, PersonCell, peopleIds, peopleInStore } from './people';

const renderNobody = () => <EmptyState icon="PeopleFilled" title="No People" />;

/**
 * The hook returns the request's status data and the function that starts it, and both go to the
 * list. The list decides when to fetch; nothing is requested here directly.
 */
function Paged() {
  const [meta, getData] = useModuleExecute(individualModule.list);
  return (
    <>
      <ModuleHeader />
      <List cellComponent={PersonCell} getData={getData} meta={meta} renderEmpty={renderNobody} />
    </>
  );
}

/**
 * Uses the same request as Paged, with the list turned round and no view for an empty result.
 */
function Inverted() {
  const [meta, getData] = useModuleExecute(individualModule.list);
  return (
    <>
      <ModuleHeader />
      <List cellComponent={PersonCell} getData={getData} inverted meta={meta} />
    </>
  );
}

const header = (
  <KitText color={Color.secondaryText} paddingBottom paddingHorizontal type="text10">
    Everybody in the harbour campus
  </KitText>
);

/**
 * Builds a component for a variant and a set of ids. It is called once per story while the module
 * loads, so each component keeps its identity; a call during rendering would make a new type each
 * time and remount the list. Without a second argument it takes the first eight people, and with
 * an empty array renderNobody comes into play.
 */
const Plain =
  (variant: ListVariant, ids = peopleIds.slice(0, 8)) =>
  () => (
    <>
      <ModuleHeader />
      <List
        cellComponent={PersonCell}
        items={ids}
        renderEmpty={renderNobody}
        renderHeader={header}
        variant={variant}
      />
      <FixedActionButton onPress={action('Invite')} text="Invite" />
    </>
  );

/**
 * Width and height are fixed, so every chip takes the same room in the row, whatever its number.
 */
const Chip = ({ id }: { id: number }) => (
  <Box backgroundColor={Color.cardBackground} border center height={96} width={120}>
    <KitText type="text9">{`Week ${id}`}</KitText>
  </Box>
);

const Horizontal = () => (
  <Box paddingVertical>
    <List cellComponent={Chip} horizontal items={peopleIds} />
  </Box>
);

/**
 * Paged appears three times with different replies: from answerPeople, from an answer that is made
 * to be unreliable, and with no answer option for "Failed". The fixed lists send no request and
 * need peopleInStore instead.
 */
export const listStories = [
  moduleStories('Church management|List', { Paged, Inverted }, { answer: answerPeople }),
  moduleStories('Church management|List', { 'Next page fails': Paged }, { answer: createUnreliableAnswer() }),
  moduleStories('Church management|List', { Failed: Paged }),
  moduleStories(
    'Church management|List',
    {
      Flat: Plain('flat'),
      Elevated: Plain('elevated'),
      Minimal: Plain('minimal'),
      Empty: Plain('flat', []),
      Horizontal,
    },
    { state: peopleInStore },
  ),
];

const days = ['Sunday', 'Monday', 'Wednesday', 'Friday'];
/**
 * Each day gets the next eight ids: Sunday takes positions 0 to 7, Monday 8 to 15, and so on.
 * Sections at even positions, Sunday and Wednesday, also get an "Invite" action. For the others
 * the condition is false, and spreading false adds nothing. Should the ids run out, slice returns
 * a shorter or empty array without an error.
 */
const sections: Section<number>[] = days.map((title, at) => ({
  title,
  data: peopleIds.slice(at * 8, at * 8 + 8),
  ...(at % 2 === 0 && {
    rightText: 'Invite',
    rightTextColor: Color.primary,
    rightTextOnPress: action('Invite'),
  }),
}));

/**
 * Control runs in a circle: a pill only asks the list to scroll, and the list reports the section
 * it has reached through setActive, which then marks the pill. Scrolling by hand marks the pills
 * in the same way. Pills and sections come from the same days array, so an index in one is valid
 * in the other, and the titles must stay unique because they are compared and used as keys.
 */
function Sections({ variant }: { variant: ListVariant }) {
  const list = useRef<SectionListHandle>(null);
  const [active, setActive] = useState('');
  return (
    <>
      <ModuleHeader />
      <PillBar>
        {days.map((day, sectionIndex) => (
          <Pill
            isSelected={day === active}
            key={day}
            label={day}
            onPress={() => list.current?.scrollToLocation({ sectionIndex, itemIndex: 0 })}
          />
        ))}
      </PillBar>
      <SectionList
        cellComponent={PersonCell}
        listRef={list}
        onActiveSectionChange={setActive}
        sections={sections}
        variant={variant}
      />
    </>
  );
}

/**
 * Combines an empty list with a failed status, to show which view appears when both apply.
 */
const NoSections = () => (
  <SectionList cellComponent={PersonCell} renderEmpty={renderNobody} sections={[]} status="FAILURE" />
);

export const sectionListStories = moduleStories(
  'Church management|Section list',
  {
    // The arrow function supplies the variant, because a story's component is listed here without
    // props.
    Flat: () => <Sections variant="flat" />,
    Elevated: () => <Sections variant="elevated" />,
    Minimal: () => <Sections variant="minimal" />,
    Failed: NoSections,
  },
  { state: peopleInStore },
);
