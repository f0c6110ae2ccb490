/*
 * Shows the headers of a stack's first screen, of a collapsible section and of a pushed screen.
 * Each story puts a line of text below its header to say what to look for. Presses on the actions
 * are only logged, while the collapse button and the question on leaving really respond.
 */
import { useState } from 'react';
import { action } from '@/catalogue/engine/action';
import { boolean } from '@/catalogue/engine/knobs';
import { Color } from '@/hmt/core/host/colors';
import { Button } from '@/hmt/kit/buttons/Button';
import { CollapsibleHeader } from '@/hmt/kit/header/CollapsibleHeader';
import { HeaderFlatButton } from '@/hmt/kit/header/HeaderFlatButton';
import { HeaderIcon } from '@/hmt/kit/header/HeaderIcon';
import { ModuleHeader } from '@/hmt/kit/header/ModuleHeader';
import { ScreenHeader } from '@/hmt/kit/header/ScreenHeader';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { showConfirmationAlert } from '@/platform/alert/dialogs';
import { moduleStories } from './moduleStories';

const press = action('Press');

const Text = ({ children }: { children: string }) => (
  <KitText color={Color.secondaryText} padding type="text9">
    {children}
  </KitText>
);

const FirstScreen = () => (
  <>
    <ModuleHeader rightActions={<HeaderIcon accessibilityLabel="Search" name="Search" onPress={press} />} />
    <Text>A stack's first screen has the host's profile button.</Text>
  </>
);

/**
 * The flag lives here, not in the header: the button flips it and the header receives it as
 * collapseContent. The button sits inside the header as its child, and its text names the next
 * step, so it reads "Collapse" while the flag is false.
 */
function Collapsible() {
  const [isCollapsed, setIsCollapsed] = useState(false);
  return (
    <>
      <CollapsibleHeader collapseContent={isCollapsed} title="Members">
        <Box padding="sm" paddingTop={0}>
          <Button
            color="secondary"
            onPress={() => setIsCollapsed(!isCollapsed)}
            size="sm"
            text={isCollapsed ? 'Expand' : 'Collapse'}
          />
        </Box>
      </CollapsibleHeader>
      <Text>The row above the button collapses.</Text>
    </>
  );
}

/**
 * Asks on every attempt, since there is no form here whose changes could be checked first. The
 * dialog's result goes back to the header's onBack.
 */
const askBeforeLeaving = () =>
  showConfirmationAlert({
    title: 'Discard Changes?',
    message: 'You have changes that are not saved.',
    confirmationText: 'Discard',
  });

/**
 * The overlong title shares the row with a text button, which tests how the two divide the width.
 * The knob is read while rendering, so the button can be disabled from the catalogue.
 */
const PushedScreen = () => (
  <>
    <ScreenHeader
      onBack={askBeforeLeaving}
      rightActions={<HeaderFlatButton disabled={boolean('disabled', false)} onPress={press} text="save" />}
      title="A group's name that is too long for its header"
    />
    <Text>Going back asks first.</Text>
  </>
);

/**
 * The options of a moduleStories call hold for all its stories, so the pushed screen needs a
 * separate call to get isPushed without the other two.
 */
export const headerStories = [
  moduleStories('Church management|Header', { 'First screen': FirstScreen, Collapsible }),
  moduleStories('Church management|Header', { 'Pushed screen': PushedScreen }, { isPushed: true }),
];
