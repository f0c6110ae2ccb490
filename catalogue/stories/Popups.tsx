// Stories of the shared popups.
import { useState } from 'react';
import { AcceptTermsAndConditionsPopup } from '@/app/design/popups/AcceptTermsAndConditionsPopup';
import { BookmarkItemNotFoundPopup } from '@/app/design/popups/BookmarkItemNotFoundPopup';
import { ConfirmCloseProfilePopup } from '@/app/design/popups/ConfirmCloseProfilePopup';
import { ConfirmDeleteAllPopup } from '@/app/design/popups/ConfirmDeleteAllPopup';
import { ErrorPopup } from '@/app/design/popups/ErrorPopup';
import { PopupEditSuccess } from '@/app/design/popups/PopupEditSuccess';
import { PopupUnsavedChanges } from '@/app/design/popups/PopupUnsavedChanges';
import { SignInUnsavedPopup } from '@/app/design/popups/SignInUnsavedPopup';
import { WelcomePopup } from '@/app/design/popups/WelcomePopup';
import { UpdateLocationPermissionSetting } from '@/app/messages/push/UpdateLocationPermissionSetting';
import { DarkModeWhatsNew } from '@/app/settings/darkMode/DarkModeWhatsNew';
import { action } from '@/catalogue/engine/action';
import { boolean, text } from '@/catalogue/engine/knobs';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { firstName } from '@/catalogue/fixtures/popups';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * Spread into the popups that take the church's color.
 */
const color = { appPrimaryColor: CustomColors.TENANT_GREEN };

/**
 * Most popups have a heading of their own below Components|Popup. They are rendered open with
 * fixed props, so their buttons call action handlers and leave them on screen; the last two
 * components keep state and can be closed.
 */
const stories: StoryFunction = storiesOf => {
  storiesOf('Components|Popup').add('SignInUnsaved', () => (
    <SignInUnsavedPopup {...color} onContinue={action('continue')} onDiscard={action('discard')} />
  ));
  // The knobs are read inside the render function, so a changed value is picked up when the story
  // renders again. The second argument is the starting value.
  storiesOf('Components|Popup/AcceptTermsAndConditions').add('default', () => (
    <AcceptTermsAndConditionsPopup
      {...color}
      onAccept={action('onAccept')}
      onSignOut={action('onSignOut')}
      onNavigateToTermsAndCondition={action('onNavigateToTermsAndCondition')}
      onNavigateToPrivacyPolicy={action('onNavigateToPrivacyPolicy')}
      isSaving={boolean('isSaving', false)}
      firstName={text('firstName', firstName)}
    />
  ));
  // The message is a list of typed parts and not a plain string, so even a single sentence is
  // wrapped in an array.
  storiesOf('Components|Popup/PopupUnsavedChanges').add('index', () => (
    <PopupUnsavedChanges
      {...color}
      visible
      messages={[{ type: 'text', text: 'You have unsaved changes to your profile' }]}
      onDiscard={action('Discard')}
      onContinue={action('Continue')}
    />
  ));
  storiesOf('Components|Popup/ConfirmDeleteAll').add('index', () => (
    <ConfirmDeleteAllPopup {...color} onConfirm={action('onConfirm')} onCancel={action('onCancel')} />
  ));
  // Header and message are both knobs, which makes it possible to try long texts without editing
  // the story.
  storiesOf('Components|Popup/Error').add('default', () => (
    <ErrorPopup
      {...color}
      onOk={action('onOk')}
      header={text('header', 'Oops')}
      message={text('message', 'Sorry something went wrong. Please try again later')}
    />
  ));
  storiesOf('Components|Popup/BookmarkItemNotFound').add('index', () => (
    <BookmarkItemNotFoundPopup {...color} onPressOK={action('ok')} />
  ));
  // This one gets no color, unlike the other popups here. Its isLoading knob shows the state while
  // the profile is being closed.
  storiesOf('Components|Popup/ConfirmCloseProfile').add('Default', () => (
    <ConfirmCloseProfilePopup
      onCloseProfile={action('onCloseProfile')}
      onCancel={action('onCancel')}
      isLoading={boolean('isLoading', false)}
    />
  ));
  storiesOf('Components|Popup/PopupEditSuccess').add('index', () => (
    <PopupEditSuccess {...color} visible onOK={action('OK')} />
  ));
  storiesOf('Components|Popup/UpdateLocationPermissionSetting').add('Default', () => (
    <UpdateLocationPermissionSetting {...color} visible onSkip={action('skip')} onUpdate={action('update')} />
  ));
  // The two wrapper components are defined further down. Function declarations are hoisted, so
  // they can be used here.
  storiesOf('Components|Popup/DarkModeWhatsNew').add('Default', () => <OpenDarkModeWhatsNew />);
  // Both stories use one wrapper and differ in isNewUser alone.
  storiesOf('Components|Popup/WelcomeModal')
    .add('default', () => <OpenWelcomePopup isNewUser />)
    .add('is not new user', () => <OpenWelcomePopup isNewUser={false} />);
};

export default stories;

/** Once closed, it stays away until the story is opened again. */
function OpenDarkModeWhatsNew() {
  // State needs a component, which is why the story renders this wrapper instead of the popup
  // itself. It starts as true, so the popup is open at first sight.
  const [isVisible, setIsVisible] = useState(true);
  return (
    <DarkModeWhatsNew
      {...color}
      visible={isVisible}
      onGoToSettings={action('goToSettings')}
      onClose={() => {
        setIsVisible(false);
        // The action function returns a handler, as its use for the other props shows. Here it is
        // called at once, because the surrounding onClose is the handler; without the second pair
        // of parentheses nothing would be reported.
        action('close')();
      }}
    />
  );
}

/** "OK" closes it until the story is opened again. */
function OpenWelcomePopup({ isNewUser }: { isNewUser: boolean }) {
  // Closing changes only this flag. The wrapper stays mounted, so the popup does not come back
  // when the firstName knob changes, and a fresh mount starts with it open again.
  const [isVisible, setIsVisible] = useState(true);
  return (
    <WelcomePopup
      {...color}
      isVisible={isVisible}
      onClose={() => setIsVisible(false)}
      isNewUser={isNewUser}
      firstName={text('firstName', firstName)}
    />
  );
}
