import './screens.css';
