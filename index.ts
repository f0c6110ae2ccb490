import { AppEntry } from './app/shell/start/AppEntry';
import { launch } from './platform/launch';

launch(AppEntry);
