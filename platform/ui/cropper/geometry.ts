// Which part of an image lies inside the cropper's frame. The frame never leaves the image.
import type { Size } from './types';

export const maxZoom = 5;

/** The image's pixel at the frame's center, and the zoom: at 1 the image just covers the frame. */
export interface Framing {
  x: number;
  y: number;
  zoom: number;
}

export interface Region extends Size {
  originX: number;
  originY: number;
}

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

/** The largest size with the aspect ratio of `shape` that fits into `room`. */
export function fitInto(room: Size, shape: Size): Size {
  const scale = Math.min(room.width / shape.width, room.height / shape.height);
  return { width: shape.width * scale, height: shape.height * scale };
}

export const centerOf = (image: Size): Framing => ({ x: image.width / 2, y: image.height / 2, zoom: 1 });

/** The size of the framed part, in the image's pixels. */
export function getFramedSize(image: Size, shape: Size, zoom: number): Size {
  const { width, height } = fitInto(image, shape);
  return { width: width / zoom, height: height / zoom };
}

export function constrain(framing: Framing, image: Size, shape: Size): Framing {
  const zoom = clamp(framing.zoom, 1, maxZoom);
  const { width, height } = getFramedSize(image, shape, zoom);
  return {
    x: clamp(framing.x, width / 2, image.width - width / 2),
    y: clamp(framing.y, height / 2, image.height - height / 2),
    zoom,
  };
}

/** In whole pixels, and strictly inside the image: the native module rejects anything else. */
export function toRegion({ x, y, zoom }: Framing, image: Size, shape: Size): Region {
  const framed = getFramedSize(image, shape, zoom);
  const width = clamp(Math.round(framed.width), 1, image.width);
  const height = clamp(Math.round(framed.height), 1, image.height);
  return {
    originX: clamp(Math.round(x - width / 2), 0, image.width - width),
    originY: clamp(Math.round(y - height / 2), 0, image.height - height),
    width,
    height,
  };
}
