// The picture strip of a "carousel" property.
import { ImageCarousel } from '@/app/lists/ImageCarousel';
import { readText } from '@/app/storage/content/readJson';
import type { PropertyProps } from './propertyProps';

export function CarouselProperty({ fields, uuid, analyticsSaveEvent, openImageModal }: PropertyProps) {
  const { images, title } = fields;
  const urls = Array.isArray(images) ? images.flatMap(url => readText(url) ?? []) : [];
  if (urls.length === 0) return null;
  return (
    <ImageCarousel
      imageCarousel={{ images: urls, title: readText(title) }}
      uuid={uuid}
      analyticsSaveEvent={analyticsSaveEvent}
      openImageModal={openImageModal}
    />
  );
}
