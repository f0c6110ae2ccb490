// The bundled images. `npm run images` generates them from the files in source/. On phones, each registers when it is
// first used.

export { default as audioCardDefaultTrans } from './audio-card-img.png';
export { default as calendar } from './ic_calendar.png';
export { default as headphones } from './ic_headphones.png';
export { default as keywordLogo } from './ic_keyword_screen.png';
export { default as noSearch } from './ic_no_search_results.png';
export { default as pause } from './ic_pause.png';
export { default as play } from './ic_play.png';
export { default as refreshImage } from './ic_refresh.png';
export { default as resetText } from './ic_reset_text.png';
export { default as shareArrow } from './ic_share_arrow.png';
export { default as signInIcon } from './ic_sign-in.png';
export { default as brandmark } from './ic_tolvane_brandmark.png';
export { default as title } from './ic_wendrel_title.png';
export { default as alertIcon } from './icon-alert-rev.png';
export { default as bookmarks } from './illustration-bookmarks.png';
export { default as darkMode } from './illustration-dark-mode.png';
export { default as event } from './illustration-event.png';
export { default as mobileNumber } from './illustration-mobile-no.png';
export { default as notes } from './illustration-notes.png';
export { default as notifications } from './illustration-notifications.png';
export { default as notificationsOff } from './illustration-notifications-off.png';
export { default as security } from './illustration-security.png';
export { default as signIn } from './illustration-sign-in.png';
export { default as photo_overlay } from './photo_overlay.png';
export { default as placeholder_lmw } from './placeholder_lmw.png';
export { default as placeholder_nat } from './placeholder_nat.png';
export { default as placeholder_sqr } from './placeholder_sqr.png';
export { default as wallpaper } from './wallpaper-sand.png';
