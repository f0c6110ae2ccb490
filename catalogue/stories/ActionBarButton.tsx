/*
 * Shows the audio button of an item's action bar in four states. Each story lays its few changes
 * over a shared set of props, and the callbacks are recorded or do nothing, so nothing plays or
 * opens. The row around the button gives it a height to fill.
 */
import { View } from 'react-native';
import { ActionBarButton } from '@/app/content/item/actionBar/ActionBarButton';
import { Colors } from '@/app/design/tokens/colors';
import { audioPlayerInitialState, getAudioStatusKey } from '@/app/media/audio/audioPlayer';
import { MediaStatus } from '@/app/media/kinds';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { dispatchAction } from '@/catalogue/fixtures/dispatchAction';
import { settings } from '@/catalogue/fixtures/settings';
import { CustomColors } from '@/catalogue/support/CustomColors';

type Props = Parameters<typeof ActionBarButton>[0];

const withStatus = (key: string, status: MediaStatus) => ({
  audio_player: { ...audioPlayerInitialState, playingStatuses: { [key]: status } },
});

const base: Props = {
  ...withStatus('i', MediaStatus.READY),
  settings,
  analyticsSaveEvent: action('analytics save event'),
  // The lookup is recorded, while the handler it returns does nothing.
  actionLookup: itemAction => {
    action('lookup action')(itemAction);
    return () => {};
  },
  navigateToGivingLink: action('navigateToGivingLink'),
  label: 'Listen',
  type: 'audio',
  uuid: 'a',
  item: 'i',
  actions: JSON.stringify({ click: 'play_audio' }),
  icon: 'microphone-2',
  bos: '',
  header: '',
  open: () => {},
  dispatch: dispatchAction('dispatch'),
};

/**
 * The spread is shallow, so the `audio_player` of Loading replaces the whole one in `base`. Its
 * key is made from the same `item` and `uuid` as there, 'i' and 'a'; change them together.
 */
const entries: Record<string, Partial<Props>> = {
  Default: {},
  Loading: withStatus(getAudioStatusKey('i', 'a'), MediaStatus.LOADING),
  Playing: withStatus(getAudioStatusKey('i', 'a'), MediaStatus.PLAYING),
  'Background color': { buttonBackgroundColor: CustomColors.TENANT_GREEN, color: Colors.WHITE },
};

const stories: StoryFunction = storiesOf => {
  for (const [name, changes] of Object.entries(entries)) {
    storiesOf('Components|Item/Action Bar Button/Audio').add(name, () => (
      <View style={{ flexDirection: 'row', minHeight: 64 }}>
        <ActionBarButton {...base} {...changes} />
      </View>
    ));
  }
};
export default stories;
