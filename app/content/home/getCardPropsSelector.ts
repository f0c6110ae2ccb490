// Collects everything that a home card displays from the store.
import { createSelector } from '@reduxjs/toolkit';
import { formatTime } from '@/app/content/formatTime';
import type { RootState } from '@/app/core/store/state';
import { getApplicationUuid, getIsProfileEnabled } from '@/app/design/church/settingsSlice';
import { getAppPrimaryColor } from '@/app/design/theme/themeSlice';
import { getAudioPlayer, getAudioStatus } from '@/app/media/audio/audioPlayer';
import { shouldShowMyList } from '@/app/tenant/entitlements';
import { getActiveTenantPlaceholderImageUrl } from '@/app/tenant/tenant';
import * as card from './cardSelectors';

export const getDate = (state: Pick<RootState, 'dhs'>, uuid: string) =>
  formatTime(card.getTimeframeFromCard(state, uuid));

/** Takes single values from the slices that change often, so that a toast, for one, yields the same function. */
export const getCardPropsSelector = createSelector(
  [
    card.getDhs,
    getAudioPlayer,
    getActiveTenantPlaceholderImageUrl,
    getAppPrimaryColor,
    getApplicationUuid,
    (state: RootState) => getIsProfileEnabled(state) && shouldShowMyList(state),
  ],
  (dhs, audio_player, churchImage, primaryColor, applicationUuid, hasMyList) => {
    const state = { dhs, audio_player };
    return (uuid: string, isFirst: boolean) => ({
      actionButtonBgColor: primaryColor,
      actionButtonText: card.getCallToActionText(state, uuid),
      applicationUuid,
      audioStatus: getAudioStatus(state, uuid) ?? card.getIdleAudioStatus(state, uuid),
      bookmarkInputs: card.getBookmarkInputs(state, uuid),
      cardType: card.getPreferredCardTypeFromCard(state, uuid),
      date: getDate(state, uuid),
      description: card.getSummaryTextFromCard(state, uuid),
      featured: card.getFeaturedFromCard(state, uuid),
      featuredLabel: card.getFeaturedLabelFromCard(state, uuid),
      footerLabel: card.getFooterLabel(state, uuid),
      fullWidth: card.getFullWidth(state, uuid, isFirst),
      headerBgColor: primaryColor,
      height: card.getCardHeight(state, uuid, isFirst),
      keyMetrics: card.getCardKeyMetrics(state, uuid),
      location: card.getEventLocation(state, uuid),
      previewBgColor: primaryColor,
      previewUri: card.getThumbnailUrlFromCard(state, uuid, churchImage, isFirst),
      sharable: card.getSharingPropertiesFromCard(state, uuid),
      showBookmark: hasMyList && card.getShowBookmark(state, uuid),
      showFooter: card.getShowFooter(state, uuid),
      showKeyMetrics: card.getShowKeyMetrics(state, uuid),
      showTitle: card.getShowTitle(state, uuid),
      subtitle: card.getSubtitleFromCard(state, uuid),
      timeframe: card.getTimeframeFromCard(state, uuid),
      title: card.getTitleFromCard(state, uuid),
      videoStatus: card.getVideoStatusFromCard(state, uuid),
      videoUrl: card.getVideoUrlFromCard(state, uuid),
      width: card.getCardWidth(state, uuid, isFirst),
      // These depend on the present, so each access reads them anew.
      get cardAge() {
        return card.getCardAge(state, uuid);
      },
      get eventLabel() {
        return card.getEventLabel(state, uuid, isFirst);
      },
    });
  },
);
