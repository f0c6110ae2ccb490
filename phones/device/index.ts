// The subjects of a simulated device, each in its own file.
import type { Subject } from '../types';
import { accessibility } from './accessibility';
import { activity } from './activity';
import { animations } from './animations';
import { cast } from './cast';
import { dialogs } from './dialogs';
import { elements } from './elements';
import { engine } from './engine';
import { files } from './files';
import { fonts } from './fonts';
import { gestures } from './gestures';
import { identity } from './identity';
import { iphone } from './iphone';
import { keepAwake } from './keepAwake';
import { links } from './links';
import { audio } from './media/audio';
import { video } from './media/video';
import { connection } from './network/connection';
import { fetching } from './network/fetching';
import { requests } from './network/requests';
import { notifications } from './notifications';
import { orientation } from './orientation';
import { pdf } from './pdf';
import { position } from './position';
import { secrets } from './secrets';
import { splashScreen } from './splashScreen';
import { sqlite } from './sqlite';
import { system } from './system';
import { webView } from './webView';

export const subjects: Subject[] = [
  accessibility,
  activity,
  animations,
  audio,
  cast,
  connection,
  dialogs,
  elements,
  engine,
  fetching,
  files,
  fonts,
  gestures,
  identity,
  iphone,
  keepAwake,
  links,
  notifications,
  orientation,
  pdf,
  position,
  requests,
  secrets,
  splashScreen,
  sqlite,
  system,
  video,
  webView,
];
