// The list that both inboxes use, with its loading, empty and error states.
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Indicator } from '@/app/design/buttons/Indicator';
import { Colors } from '@/app/design/tokens/colors';
import { ListErrorState } from '@/app/lists/ListStates';
import { RowList } from '@/app/lists/RowList';
import { type FrameProps, TemplateListFrame } from '@/app/lists/TemplateListFrame';
import type { InboxMessage } from '@/app/storage/userData/message';

interface Props
  extends Pick<FrameProps<InboxMessage>, 'settings' | 'rowTemplate' | 'onRowPress' | 'containerStyle'> {
  messages: readonly InboxMessage[];
  /** Shown only while there are no messages. */
  isLoading: boolean;
  hasFailed: boolean;
  onTryAgain(): void;
  /** Scrolls with the rows, and stays above the loading, empty and error states. */
  header?: ReactElement;
  empty: ReactElement;
}

/** A message with two push channels has two rows. */
const getKey = ({ uuid, channel_uuid }: InboxMessage) => `${uuid}/${channel_uuid}`;

/** Rows with a subtitle are higher. Recycling like for like spares a second layout while scrolling. */
const getItemType = ({ subtitle }: InboxMessage) => (subtitle ? 'withSubtitle' : 'plain');

/** FlashList would hold the former first row in place, and so leave new messages above the viewport. */
const keepOffset = { disabled: true };

export function MessageRows({ messages, isLoading, hasFailed, onTryAgain, header, empty, ...frame }: Props) {
  const [headerHeight, setHeaderHeight] = useState(0);
  const placeholder = hasFailed ? <ListErrorState onTryAgain={onTryAgain} /> : empty;
  const measuredHeader = header && (
    <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>{header}</View>
  );
  return (
    <TemplateListFrame {...frame} isLast={({ index }) => index === messages.length - 1}>
      {({ renderItem }) => (
        <>
          <RowList
            data={messages}
            keyExtractor={getKey}
            getItemType={getItemType}
            renderItem={renderItem}
            ListHeaderComponent={measuredHeader}
            ListEmptyComponent={isLoading ? null : placeholder}
            maintainVisibleContentPosition={keepOffset}
          />
          {isLoading && messages.length === 0 && <Spinner top={headerHeight} />}
        </>
      )}
    </TemplateListFrame>
  );
}

const Spinner = ({ top }: { top: number }) => (
  <View style={styles.overlay}>
    <View style={{ height: top, flexShrink: 1 }} />
    <View style={styles.spinner}>
      <Indicator size="large" color={Colors.GREY} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  spinner: { flexGrow: 1, minHeight: 100, alignItems: 'center', justifyContent: 'center' },
});
