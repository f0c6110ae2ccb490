// The row of a fill-in-the-blank text. What the user enters is stored for the item, and shown again next time.
import { useEffect, useMemo, useRef, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { PropertyHeader } from '@/app/content/item/properties/PropertyHeader';
import type { PropertyProps } from '@/app/content/item/properties/propertyProps';
import { AnalyticsEventNames } from '@/app/core/analytics/analyticsEvents';
import { LoadingView } from '@/app/design/basics/LoadingView';
import { useTheme } from '@/app/design/theme/useTheme';
import { readText } from '@/app/storage/content/readJson';
import type { SavedTexts } from '@/app/storage/userData/savedTexts';
import { DeviceUtil } from '@/platform/device';
import { Text } from '@/platform/ui/text';
import { AutoHeightPage } from './AutoHeightPage';
import { getBlankAnswers } from './blankAnswers';
import { blankifyPage, getJQuerySource } from './blankifyPage';
import type { BlankReport } from './pageMessages';
import { useFirstIfLegacy, usePageLook } from './usePageInputs';

/** New answers don't rebuild the page: it gets them as a message, and an open field stays open. */
function useBlankifyPage(answers: SavedTexts, isRead: boolean, props: PropertyProps) {
  const { data } = props.fields;
  const look = usePageLook(props.primaryColor);
  const inputs = useFirstIfLegacy(useMemo(() => ({ data: readText(data) ?? '', look }), [data, look]));
  const [html, setHtml] = useState<string>();

  useEffect(() => {
    if (!isRead) return;
    let isCurrent = true;
    getJQuerySource()
      .then(jQuery => {
        if (isCurrent) setHtml(blankifyPage({ ...inputs, jQuery, answers: answers.getState().texts ?? {} }));
      })
      .catch(error => console.warn('The fill-in-the-blank page could not be built', error));
    return () => {
      isCurrent = false;
    };
  }, [answers, inputs, isRead]);

  return html;
}

export function BlankifyProperty(props: PropertyProps) {
  const { itemUuid, uuid, analyticsSaveEvent } = props;
  const answers = getBlankAnswers(props.userData.blankifyItemsUserData, itemUuid);
  const { texts, status } = useSyncExternalStore(answers.subscribe, answers.getState);
  const html = useBlankifyPage(answers, !!texts, props);
  const [pendingSaves, setPendingSaves] = useState(0);
  const hasSentEvent = useRef(false);
  const { text } = useTheme().themeColors;

  async function onBlankReport({ key, value, hasChanged, isDraft }: BlankReport) {
    // A blank that was only tapped reports what its page showed, which may be old.
    if (hasChanged) answers.edit(key, value);
    // The rest is saved when the user pauses. A spinner would flicker over the page meanwhile.
    if (isDraft) return;
    setPendingSaves(count => count + 1);
    const isSaved = await answers.save();
    setPendingSaves(count => count - 1);
    if (!isSaved || !hasChanged || hasSentEvent.current) return;
    hasSentEvent.current = true;
    analyticsSaveEvent({ event: AnalyticsEventNames.UseBlankify, attributes: { UUID: uuid } });
  }

  return (
    <PropertyHeader {...props}>
      <AutoHeightPage
        html={html}
        label={props.header || 'Fill in the blank'}
        links={props}
        allowsDialogs={DeviceUtil.os === 'ios'}
        message={texts && JSON.stringify(texts)}
        onBlankReport={onBlankReport}
      >
        {pendingSaves > 0 && <LoadingView style={styles.busy} />}
      </AutoHeightPage>
      {status === 'unsaved' && (
        <Text accessibilityRole="alert" style={[styles.failure, { color: text.error }]}>
          Your answer couldn't be saved.
        </Text>
      )}
    </PropertyHeader>
  );
}

const styles = StyleSheet.create({
  // Tapping the next blank is what saves the previous one, so the spinner must let that tap through.
  busy: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  failure: { marginBottom: 10 },
});
