// Stands where a screen has a name and a way to it, but no feature has brought it yet.
import { MessageScreen } from '../../design/sheets/MessageScreen';

interface Props {
  icon?: string | null;
  name?: string | null;
}

export const MissingPart = ({ icon, name }: Props) => (
  <MessageScreen
    icon={icon || 'construction-sign'}
    headerText={name || ''}
    messageText="This part isn't there yet."
  />
);

/** "VideoModalScreen" is a name for code. */
const readable = (routeName: string) =>
  routeName.replace(/(Screen|Modal|Container)+$/, '').replace(/([a-z])([A-Z])/g, '$1 $2');

export const MissingScreen = ({ route }: { route: { name: string } }) => (
  <MissingPart name={readable(route.name)} />
);
