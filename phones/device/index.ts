// The subjects of a simulated device, each in its own file.
import type { Subject } from '@/phones/types';
import { accessibility } from './accessibility';
import { activity } from './activity';
import { animations } from './animations';
import { appearance } from './appearance';
import { calendar } from './calendar';
import { cast } from './cast';
import { clipboard } from './clipboard';
import { contacts } from './contacts';
import { dates } from './dates';
import { dialogs } from './dialogs';
import { elements } from './elements';
import { engine } from './engine';
import { files } from './files';
import { fonts } from './fonts';
import { gestures } from './gestures';
import { haptics } from './haptics';
import { identity } from './identity';
import { iphone } from './iphone';
import { keepAwake } from './keepAwake';
import { keyboard } from './keyboard';
import { links } from './links';
import { audio } from './media/audio';
import { video } from './media/video';
import { connection } from './network/connection';
import { fetching } from './network/fetching';
import { requests } from './network/requests';
import { notifications } from './notifications';
import { orientation } from './orientation';
import { pdf } from './pdf';
import { permissions } from './permissions';
import { photos } from './photos';
import { pictures } from './pictures';
import { position } from './position';
import { scanner } from './scanner';
import { secrets } from './secrets';
import { sharing } from './sharing';
import { splashScreen } from './splashScreen';
import { sqlite } from './sqlite';
import { system } from './system';
import { webView } from './webView';

export const subjects: Subject[] = [
  accessibility,
  activity,
  animations,
  appearance,
  audio,
  calendar,
  cast,
  clipboard,
  connection,
  contacts,
  dates,
  dialogs,
  elements,
  engine,
  fetching,
  files,
  fonts,
  gestures,
  haptics,
  identity,
  iphone,
  keepAwake,
  keyboard,
  links,
  notifications,
  orientation,
  pdf,
  permissions,
  photos,
  pictures,
  position,
  requests,
  scanner,
  secrets,
  sharing,
  splashScreen,
  sqlite,
  system,
  video,
  webView,
];
