// One item of a service plan: what happens in it, its song, and its files.
import type { ServicePlanItem, ServicePlanSong } from '@/hmt/core/apiTypes/servingRecords';
import { Color } from '@/hmt/core/host/colors';
import { useColorSchemeValue } from '@/hmt/core/host/theme';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { Modal } from '@/hmt/kit/modal/Modal';
import type { OpenedModalProps } from '@/hmt/kit/modal/useModal';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Box } from '@/hmt/kit/primitives/Box';
import { Divider } from '@/hmt/kit/primitives/Divider';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { ScreenScrollView } from '@/hmt/kit/primitives/ScreenScrollView';
import { AttachmentsSection } from '@/hmt/serving/components/AttachmentsSection';
import { CardSection } from '@/hmt/serving/components/CardSection';
import { formatSeconds } from '@/lib/formatSeconds';

export function ServicePlanItemDetailsModal({
  item,
  isVisible,
  onClose,
}: OpenedModalProps & { item?: ServicePlanItem }) {
  const done = useModalAction({ text: 'Done', color: Color.primary, onPress: onClose }, [onClose]);
  return (
    <Modal
      allowNotifications
      backgroundColor={useColorSchemeValue(Color.greyLight500, Color.greyDark300)}
      fullHeight
      isVisible={isVisible}
      onClose={onClose}
      primaryAction={done}
      title="Item Details"
    >
      {item && <ServicePlanItemDetails item={item} />}
    </Modal>
  );
}

export const ServicePlanItemDetails = ({ item }: { item: ServicePlanItem }) => (
  <ScreenScrollView padBottom testID="itemDetails">
    <ServicePlanItemTitleSection item={item} />
    {item.description !== '' && (
      <Box padding testID="itemDescriptionSection">
        <KitText accessibilityRole="header" marginBottom="xs" type="alt2">
          description
        </KitText>
        <KitText color={Color.secondaryText} type="text9">
          {item.description}
        </KitText>
      </Box>
    )}
    {item.song && <ServicePlanSongSection song={item.song} />}
    <AttachmentsSection attachments={item.attachments} />
  </ScreenScrollView>
);

function ServicePlanItemTitleSection({ item: { name, duration, song } }: { item: ServicePlanItem }) {
  return (
    <Box
      alignItems="center"
      backgroundColor={Color.cardBackground}
      borderVertical
      marginTop={32}
      paddingBottom="lg"
      paddingHorizontal
      testID="itemTitleSection"
    >
      <Box
        alignItems="center"
        backgroundColor={Color.background}
        borderRadius={16}
        height={32}
        horizontal
        marginTop={-16}
        paddingHorizontal
        style={iconGap}
      >
        <IconButton diameter={16} fill={Color.secondaryText} name="Clock" />
        <KitText type="text10">{formatSeconds(duration)}</KitText>
      </Box>
      <KitText accessibilityRole="header" align="center" marginTop type="text3">
        {name}
      </KitText>
      {song?.authors ? (
        <KitText align="center" color={Color.secondaryText} marginTop="xs" type="text9">
          {song.authors}
        </KitText>
      ) : null}
    </Box>
  );
}

const iconGap = { gap: 6 };

const ServicePlanSongSection = ({ song }: { song: ServicePlanSong }) => (
  <Box testID="itemSongDetailsSection">
    <CardSection marginTop="lg" title="song information">
      <SongRow label="Key" value={song.keyName} />
      <Divider isInset />
      <SongRow label="BPM" value={song.tempo} />
      <Divider isInset />
      <SongRow label="Time Signature" value={song.timeSignature} />
      <Divider isInset />
      <SongRow label="CCLI#" value={song.ccliNumber} />
    </CardSection>
  </Box>
);

const SongRow = ({ label, value }: { label: string; value: number | string }) => (
  <Box horizontal justifyContent="space-between" padding>
    <KitText color={Color.secondaryText} type="text9">
      {label}
    </KitText>
    <KitText type="text9">{value}</KitText>
  </Box>
);
