// URLs of a church's pictures and recordings, and the ids of its content.
import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import type { Hosting } from './source';

const drawn = join(__dirname, '../pictures');

export const renditions = ['lmw', 'sqr', 'nat', 'og', 'dhs'] as const;
export type Renditions = Record<(typeof renditions)[number], string>;

export const slug = (name: string) =>
  name
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '');

/** The same names give the same id, so that yesterday's links and bookmarks still fit. */
export function idOf(...names: (string | number)[]): string {
  const hash = createHash('sha1').update(names.join('\n')).digest('hex');
  return [
    hash.slice(0, 8),
    hash.slice(8, 12),
    `5${hash.slice(13, 16)}`,
    `a${hash.slice(17, 20)}`,
    hash.slice(20, 32),
  ].join('-');
}

/** The id under which the service knows the video of this title. */
export function hostedId(title: string, hosting: Hosting): string {
  if (hosting.on === 'YouTube') return hosting.id;
  const id = idOf('video', title);
  return hosting.on === 'Vimeo' ? String(Number.parseInt(id.slice(0, 8), 16)) : id;
}

const webPlayer = 'https://control.tovik.example/webplayer/video.html';

/** Each is followed by the id. */
const hostedPages: Record<Hosting['on'], string> = {
  YouTube: 'https://www.youtube.com/watch?v=',
  Vimeo: 'https://vimeo.com/',
  'the streaming library': `${webPlayer}?type=library&id=`,
  'a playlist': `${webPlayer}?type=playlist&id=`,
  'a live stream': `${webPlayer}?type=event&id=`,
};

export class Addresses {
  /** `origin` is put in front, such as 'http://localhost:4000'. */
  constructor(
    readonly keyword: string,
    readonly origin = '',
  ) {}

  /** A path becomes an address on this server; a full address stays as it is. */
  link(target: string): string {
    return target.startsWith('/') ? this.origin + target : target;
  }

  picture(name: string): Renditions {
    const folder = `${this.origin}/pictures/${this.keyword}/${name}`;
    return Object.fromEntries(renditions.map(it => [it, `${folder}/${it}.jpg`])) as Renditions;
  }

  hasPicture(name: string): boolean {
    return existsSync(join(drawn, this.keyword, name, 'sqr.jpg'));
  }

  logo(name: string): string {
    return `${this.origin}/pictures/${this.keyword}/${name}.png`;
  }

  recording(title: string, kind: 'mp3' | 'mp4'): string {
    return `${this.origin}/media/${this.keyword}/${slug(title)}.${kind}`;
  }

  video(title: string, source: true | string | Hosting): string {
    if (source === true) return this.recording(title, 'mp4');
    return typeof source === 'string' ? source : hostedPages[source.on] + hostedId(title, source);
  }

  feedEntry(title: string): string {
    return `https://${this.keyword}.example/feed/${slug(title)}`;
  }
}
