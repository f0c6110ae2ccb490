// The videos that the stand-ins for YouTube, Vimeo and the streaming service know: those that Lighthouse links to.
import { church as lighthouse } from '@/server/churches/lighthouse/church';
import { Addresses, hostedId } from '@/server/content/addresses';
import type { Hosting, Item, List } from '@/server/content/source';

export interface HostedVideo {
  id: string;
  hosting: Hosting;
  title: string;
  description: string;
  picture: string;
}

const itemsIn = (list: List): Item[] => list.has.flatMap(child => ('has' in child ? itemsIn(child) : child));

export const hostedVideos: HostedVideo[] = [...new Set(lighthouse.tabs.flatMap(itemsIn))].flatMap(
  ({ name, under = '', picture = lighthouse.picture, watch }) =>
    typeof watch === 'object'
      ? { id: hostedId(name, watch), hosting: watch, title: name, description: under, picture }
      : [],
);

export const findVideo = (service: Hosting['on'], id: string | undefined) =>
  hostedVideos.find(video => video.hosting.on === service && video.id === id);

/** A path on this server, or with `origin` a full URL. */
export const stillOf = (picture: string, origin = '') =>
  new Addresses(lighthouse.keyword, origin).picture(picture).lmw;

/** Every video is the demo's one film. */
export const filmPath = new Addresses(lighthouse.keyword).recording('film', 'mp4');
