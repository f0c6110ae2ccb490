/*
 * Registers the failure screen inside a provider for the default theme. The extra error values
 * include a string, a number and a boolean, so the story covers each of these kinds. Restarting is
 * only reported as an action.
 */
import { defaultTheme } from '@/app/design/theme/theme';
import { AppThemeContext } from '@/app/design/theme/useTheme';
import { ErrorScreen } from '@/app/shell/failure/ErrorScreen';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';

const stories: StoryFunction = storiesOf =>
  storiesOf('Screens|ErrorScreen').add('default', () => (
    // The app shows it outside of its own theme.
    <AppThemeContext value={defaultTheme}>
      <ErrorScreen
        restartApp={action('restart app')}
        bundleVersion="10.15.1458"
        deviceUuid="00000000-0000-0000-0000-000000000000"
        module="Check-In"
        errorUIValues={{ 'Error String': 'abc', 'Error Number': 123, 'Error Boolean': true }}
      />
    </AppThemeContext>
  ));

export default stories;
