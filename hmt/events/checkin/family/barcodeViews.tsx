// What the family's screen shows when there is nothing to choose: the barcode to take to church.
import type { ReactNode } from 'react';
import { checkinAnalytics } from '@/hmt/core/analytics';
import { Color } from '@/hmt/core/host/colors';
import { BarcodeCard } from '@/hmt/events/checkin/BarcodeCard';
import { EmptyState } from '@/hmt/kit/buttons/EmptyState';
import { FailureView } from '@/hmt/kit/gate/FailureView';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useCurrentFamilyBarcode } from './useCurrentFamilyBarcode';

interface Props {
  /** Nobody knows yet whether the text is true, since something couldn't be loaded. */
  hasFailed: boolean;
  onRetry(): void;
}

const newFamilyText = "It looks like you're not listed in any groups with an available event.";
const barcodeText = "Show this code to a church staff member and they'll help you get set up";
const noFamilyText = "Ask a church staff member and they'll help you get set up";

/** For a family that can't check in by itself. */
export function CheckinNewFamilyView({ hasFailed, onRetry }: Props) {
  checkinAnalytics.useEffect('NewFamily');
  const hasBarcode = useCurrentFamilyBarcode() !== '';
  return (
    <BarcodeView>
      <KitText accessibilityRole="header" align="center" marginTop="lg" type="text6">
        Further Action Required
      </KitText>
      {hasFailed ? (
        <FailureView onRetry={onRetry} />
      ) : (
        <KitText align="center" color={Color.secondaryText} marginTop="sm" paddingHorizontal type="text9">
          {`${newFamilyText} ${hasBarcode ? barcodeText : noFamilyText}`}
        </KitText>
      )}
    </BarcodeView>
  );
}

const noEventsText = [
  "It looks like you're not listed in any groups with an available event, or you do not have any events starting in the next 2 hours.",
  'Please visit a Manned Check-In Station for further assistance.',
].join('\n\n');

export function CheckinNoEventsView({ hasFailed, onRetry }: Props) {
  checkinAnalytics.useEffect('NoEvents');
  return (
    <BarcodeView isBelow>
      <EmptyState
        flex={false}
        icon="CalendarEmpty"
        inline
        padding="lg"
        subtitle={hasFailed ? '' : noEventsText}
        title="No Events Available"
      >
        {hasFailed && <FailureView onRetry={onRetry} />}
      </EmptyState>
    </BarcodeView>
  );
}

function BarcodeView({ isBelow = false, children }: { isBelow?: boolean; children: ReactNode }) {
  const card = <BarcodeCard value={useCurrentFamilyBarcode()} />;
  return (
    <Box center flex padding="sm">
      {!isBelow && card}
      {children}
      {isBelow && card}
    </Box>
  );
}
