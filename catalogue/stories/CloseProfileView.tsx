/*
 * Registers one story of the close-profile screen, where a text knob edits the first name,
 * starting from 'Hannah', and closing is only reported as an action.
 */
import { CloseProfileView } from '@/app/profile/settingsRows/CloseProfileView';
import { action } from '@/catalogue/engine/action';
import { text } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|Close Profile').add('Default', () => (
    <CloseProfileView firstName={text('firstName', 'Hannah')} onCloseProfile={action('onCloseProfile')} />
  ));

export default stories;
