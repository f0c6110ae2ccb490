import { enableScreens } from 'react-native-screens';
import './screens.css';

// Otherwise the tab navigator keeps rendering and painting the tabs that aren't shown.
enableScreens();
