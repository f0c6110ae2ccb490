// jQuery's minified source as text. It has a module of its own so that it can be lazy-loaded.
import source from 'jquery/dist/jquery.min.js?raw';

export const jquerySource: string = source;
