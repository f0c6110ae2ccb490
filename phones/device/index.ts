// The subjects of a simulated device, each in its own file.
import type { Subject } from '../types';
import { accessibility } from './accessibility';
import { animations } from './animations';
import { dialogs } from './dialogs';
import { elements } from './elements';
import { engine } from './engine';
import { files } from './files';
import { fonts } from './fonts';
import { gestures } from './gestures';
import { identity } from './identity';
import { links } from './links';
import { connection } from './network/connection';
import { fetching } from './network/fetching';
import { requests } from './network/requests';
import { position } from './position';
import { secrets } from './secrets';
import { splashScreen } from './splashScreen';
import { sqlite } from './sqlite';
import { system } from './system';

export const subjects: Subject[] = [
  accessibility,
  animations,
  connection,
  dialogs,
  elements,
  engine,
  fetching,
  files,
  fonts,
  gestures,
  identity,
  links,
  position,
  requests,
  secrets,
  splashScreen,
  sqlite,
  system,
];
