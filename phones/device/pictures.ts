// Crops and resizes pictures. The size is right, but the file keeps the whole picture.
import { randomUUID } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Any, Subject } from '@/phones/types';
import { toPath, toUri } from './paths';
import { readJpeg } from './readJpeg';
import { createShared } from './sharedObjects';

/**
 * Works out what size a picture has after a chain of crops and resizes. A context collects the
 * changes as functions and applies them when it is rendered, each to the result of the one before.
 * The outcome is an image object, which can be saved to a file or serve as the source of another
 * context. The bytes pass through unchanged, so width and height here may differ from those in the
 * JPEG's own header.
 */
interface Picture {
  bytes: Buffer;
  width: number;
  height: number;
}

type Change = (picture: Picture) => Picture;

export const pictures: Subject = phone => {
  const { classes, folder } = phone;

  class Image extends classes.SharedRef {
    #picture: Picture;
    constructor(picture: Picture) {
      super();
      this.#picture = picture;
    }
    /**
     * Lets `load`, which stands outside the class, reach the private picture.
     */
    static read = (image: Image) => image.#picture;
    get width() {
      return this.#picture.width;
    }
    get height() {
      return this.#picture.height;
    }
    async saveAsync() {
      const { bytes, width, height } = this.#picture;
      const directory = join(folder, 'cache', 'ImageManipulator');
      const file = join(directory, `${randomUUID()}.jpg`);
      mkdirSync(directory, { recursive: true });
      writeFileSync(file, bytes);
      return { uri: toUri(file), width, height, base64: null };
    }
  }

  class Context extends classes.SharedObject {
    #source: string | Image;
    #changes: Change[] = [];
    constructor(source: string | Image) {
      super();
      this.#source = source;
    }
    /** The pixels must lie in the picture: `ImageCropTransformer.swift`. */
    crop({ originX, originY, width, height }: Any) {
      // The check waits for the render, since only then is the size known that earlier changes
      // leave. In a picture 4000 wide, originX 1000 with width 3000 just fits, and 3001 throws.
      this.#changes.push(picture => {
        const isInside = originX + width <= picture.width && originY + height <= picture.height;
        if (!isInside || width <= 0 || height <= 0) throw new Error('Invalid crop options have been passed');
        return { ...picture, width, height };
      });
      return this;
    }
    resize({ width, height }: Any) {
      // A side that is null or undefined follows from the other by the picture's proportions: 4000
      // by 3000 with height 600 gives 600 * 4000 / 3000 = 800 for the width.
      this.#changes.push(picture => ({
        ...picture,
        width: width ?? Math.round((height * picture.width) / picture.height),
        height: height ?? Math.round((width * picture.height) / picture.width),
      }));
      return this;
    }
    async renderAsync() {
      // The source is read anew at each render, and a bad crop rejects this promise.
      const picture = this.#changes.reduce((last, change) => change(last), load(this.#source));
      return createShared(phone, 'ExpoImageManipulator', 'Image', picture);
    }
  }

  function load(source: string | Image): Picture {
    // An image that was rendered before brings its changed size along, so further changes build on
    // it.
    if (typeof source !== 'string') return Image.read(source);
    const bytes = readFileSync(toPath(source));
    return { bytes, ...readJpeg(bytes) };
  }

  return {
    expo: {
      ExpoImageManipulator: {
        manipulate: (source: string | Image) =>
          createShared(phone, 'ExpoImageManipulator', 'Context', source),
        Context,
        Image,
      },
    },
  };
};
