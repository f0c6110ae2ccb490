import './coveredScreens.css';
