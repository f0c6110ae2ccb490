// The simulator's control panel, from common controls to testers' tools. Each section has its own file; add a
// new one to a chapter here.
import { type ComponentType, useEffect, useRef, useState } from 'react';
import { expo } from '@/app.json';
import { churches } from '@/simulator/churches';
import { readChurch } from '@/simulator/createPhone';
import { usePhone } from '@/simulator/usePhone';
import { SeenContext } from '@/simulator/useRecorded';
import { AskedSection } from './AskedSection';
import { CalendarSection } from './CalendarSection';
import { ChurchesSection } from './ChurchesSection';
import { ChurchManagementSection } from './ChurchManagementSection';
import { FlagsSection } from './FlagsSection';
import { GivingSection } from './GivingSection';
import { IdentitySection } from './IdentitySection';
import { InspectorSection } from './InspectorSection';
import { LinksSection } from './LinksSection';
import { MediaSection } from './MediaSection';
import { MessagesSection } from './MessagesSection';
import { NowSection } from './NowSection';
import { OpenedSection } from './OpenedSection';
import { OwnerSection } from './OwnerSection';
import { PhoneSection } from './PhoneSection';
import { PlaceSection } from './PlaceSection';
import { PublishSection } from './PublishSection';
import { ReportsSection } from './ReportsSection';
import { SectionBoundary } from './SectionBoundary';
import { ServicesSection } from './ServicesSection';
import { TelevisionSection } from './TelevisionSection';
import { TroubleSection } from './TroubleSection';
import { VersionsSection } from './VersionsSection';

/**
 * One group of sections. The id is both the anchor of the chapter and the target of its link in
 * the bar, so it must be unique within the page. The components take no props, since Column
 * renders them without any.
 */
interface Chapter {
  id: string;
  title: string;
  columns: [left: ComponentType[], right: ComponentType[]];
}

/**
 * The order here is the order of the links in the bar and of the chapters below it. The id "start"
 * is special: Panel gives that chapter the welcome text in place of a plain heading.
 */
const chapters: Chapter[] = [
  { id: 'start', title: 'Start', columns: [[ChurchesSection], [NowSection, OwnerSection]] },
  {
    id: 'outside',
    title: 'From outside',
    columns: [
      [LinksSection, MediaSection],
      [MessagesSection, TelevisionSection],
    ],
  },
  {
    id: 'device',
    title: 'The phone',
    columns: [
      [PhoneSection, FlagsSection],
      [ServicesSection, PlaceSection, CalendarSection],
    ],
  },
  {
    id: 'services',
    title: 'Sign-in and services',
    columns: [
      [IdentitySection, TroubleSection],
      [GivingSection, ChurchManagementSection, PublishSection, VersionsSection],
    ],
  },
  {
    id: 'reports',
    title: 'Reports',
    columns: [
      [ReportsSection, InspectorSection],
      [OpenedSection, AskedSection],
    ],
  },
];

/**
 * Lays out the bar, which has the chapter links and the phone's current problem, and then each
 * chapter with its heading and two columns. The alert paragraph is rendered even without a
 * problem, so a text that appears later changes an element that is already there, which screen
 * readers announce more reliably.
 */
export function Panel() {
  const { page } = usePhone();
  return (
    <aside className="panel" aria-label="Host panel">
      <div className="bar">
        <nav aria-label="Chapters">
          {chapters.map(({ id, title }) => (
            <a key={id} href={`#${id}`}>
              {title}
            </a>
          ))}
        </nav>
        <p role="alert" className="problem">
          {page.problem}
        </p>
      </div>
      {chapters.map(({ id, title, columns: [left, right] }) => (
        <div key={id} id={id} className="chapter">
          {id === 'start' ? <Welcome /> : <h2>{title}</h2>}
          <Column sections={left} />
          <Column sections={right} />
        </div>
      ))}
    </aside>
  );
}

/** The church that the app is connected to. */
function useChurch() {
  // Serves only as a signal: its value isn't used, but a change of it makes the effect read the
  // church again. Without it, the heading would keep the church found at the first render.
  const { statusBar } = usePhone().state.left;
  const [id, setId] = useState<string>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the app changes it with every church
  useEffect(() => {
    // A failed read leaves the former id in place and only warns in the console.
    readChurch().then(setId, error => console.warn('The church of the phone is unknown', error));
  }, [statusBar]);
  // Undefined until the first read is done, and also for an id that isn't among the simulated
  // churches.
  return churches.find(church => church.id === id);
}

/**
 * Without a known church, the heading tells which keyword to type, taken from the first entry of
 * churches; that list must therefore not be empty.
 */
function Welcome() {
  const church = useChurch();
  return (
    <header>
      <h1>
        {church ? (
          `The phone is with ${church.name}`
        ) : (
          <>
            Type <kbd>{churches[0]!.keyword}</kbd> into the phone
          </>
        )}
      </h1>
      <p>
        That is {church ? 'a church' : 'the keyword of a church'} that we made up for {expo.name}. This panel
        simulates all that can happen to a phone; the app’s components are in the{' '}
        <a href="/catalogue" target="_blank" rel="noreferrer">
          catalogue
        </a>
        .
      </p>
    </header>
  );
}

/** Its sections ask the server only while it is on the screen, since each request slows the app down. */
function Column({ sections }: { sections: ComponentType[] }) {
  // Starts as unseen; the observer reports once soon after it begins to observe, which corrects
  // this for a column that is visible from the start.
  const [isSeen, setIsSeen] = useState(false);
  const column = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // One call may carry several changes of the same element, in order of time, so the last one
    // tells the present state.
    const observer = new IntersectionObserver(changes => setIsSeen(changes.at(-1)!.isIntersecting));
    observer.observe(column.current!);
    // Without this, the observer would go on after the column has left the page.
    return () => observer.disconnect();
  }, []);
  // The context passes the visibility down to the sections, and each section has its own boundary,
  // so one that fails leaves its neighbours working.
  return (
    <SeenContext value={isSeen}>
      <div ref={column}>
        {sections.map((Section, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: sections never change their places
          <SectionBoundary key={position}>
            <Section />
          </SectionBoundary>
        ))}
      </div>
    </SeenContext>
  );
}
