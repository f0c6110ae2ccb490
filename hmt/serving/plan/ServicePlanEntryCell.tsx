// What a service plan's list shows: groups of items, and the markers of the start and the end.
import type { ReactNode } from 'react';
import type { ServicePlanItem } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { Cell } from '@/hmt/kit/cells/Cell';
import { formatShortTime } from '@/hmt/kit/format/dates';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { formatSeconds } from '@/lib/formatSeconds';
import {
  getItemStart,
  type ItemPlaceholder,
  isItemPlaceholder,
  type PlanEntry,
  type PlannedItem,
} from './planSections';

export interface PlanCellProps {
  serviceStart: Date;
  /** In which the times are shown; by default the phone's. */
  zone?: string;
  onItemPress(item: ServicePlanItem): void;
}

export function ServicePlanEntryCell({ id: entry, ...cell }: PlanCellProps & { id: PlanEntry }) {
  if (isItemPlaceholder(entry)) return <ServicePlanPlaceholderCell placeholder={entry} zone={cell.zone} />;
  return (
    <PlanCard>
      {entry.map(item => (
        <ServicePlanItemCell item={item} key={item.id} {...cell} />
      ))}
    </PlanCard>
  );
}

const clipped = { overflow: 'hidden' } as const;

const PlanCard = ({ children, testID }: { children: ReactNode; testID?: string }) => (
  <Box
    backgroundColor={useColorSchemeValue(Color.greyLight300, Color.cardBackground)}
    borderRadius={4}
    marginHorizontal
    style={clipped}
    testID={testID}
  >
    {children}
  </Box>
);

/** A time at the start, and a duration at the end. */
const TimeLine = ({ children, duration }: { children: ReactNode; duration: number | undefined }) => (
  <Box alignItems="center" height={30} horizontal justifyContent="space-between" paddingHorizontal>
    {children}
    {Boolean(duration) && (
      <KitText color={Color.secondaryText} type="text10">
        {formatSeconds(duration!)}
      </KitText>
    )}
  </Box>
);

const ServicePlanPlaceholderCell = ({
  placeholder,
  zone,
}: Pick<PlanCellProps, 'zone'> & { placeholder: ItemPlaceholder }) => (
  <PlanCard testID={`${placeholder.type}Placeholder`}>
    <TimeLine duration={placeholder.duration}>
      <KitText type="text10">
        {`${formatShortTime(placeholder.date, zone)} • ${placeholder.type} of service`}
      </KitText>
    </TimeLine>
  </PlanCard>
);

function ServicePlanItemCell({
  item,
  serviceStart,
  zone,
  onItemPress,
}: PlanCellProps & { item: PlannedItem }) {
  const { id, name, description, duration, song, attachments } = item;
  const hasMore = attachments.length > 0 || song !== null;
  return (
    <Box testID={`servicePlanItem-${id}`}>
      <TimeLine duration={duration}>
        <KitText color={Color.secondaryText} type="alt2">
          {formatShortTime(getItemStart(item, serviceStart), zone)}
        </KitText>
      </TimeLine>
      <Cell
        activeType="opacity"
        backgroundColor={Color.cardBackground}
        onPress={hasMore ? () => onItemPress(item) : undefined}
        rightContent={
          hasMore && (
            <Box alignItems="center" horizontal paddingLeft="sm" style={contentGap}>
              <AttachmentsIcon count={attachments.length} />
              {song && <SongKey name={song.keyName} />}
            </Box>
          )
        }
        subtext={description}
        text={name}
        textColor={hasMore ? Color.primary : undefined}
      />
    </Box>
  );
}

const contentGap = { gap: 8 };

function AttachmentsIcon({ count }: { count: number }) {
  if (count === 0) return null;
  return (
    <Box accessibilityLabel={count === 1 ? '1 attachment' : `${count} attachments`} accessibilityRole="image">
      <IconButton diameter={24} fill={Color.primary} name="Attachments2" />
      {count > 1 && (
        <Box bottom={0} position="absolute" right={count > 9 ? 0 : 2}>
          <KitText color={Color.primary} fontSize={8} fontWeight="bold" style={countLine}>
            {String(count)}
          </KitText>
        </Box>
      )}
    </Box>
  );
}

const countLine = { lineHeight: 10 };

const SongKey = ({ name }: { name: string }) => (
  <Box
    accessibilityLabel={`Key: ${name}`}
    accessibilityRole="image"
    backgroundColor={Color.primaryBackground}
    borderRadius={9}
    center
    height={18}
    minWidth={18}
    paddingHorizontal="xs"
  >
    <KitText color={Color.white} type="text12">
      {name}
    </KitText>
  </Box>
);
