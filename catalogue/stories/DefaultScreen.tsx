// Stories of a whole list, in each row style that a church can choose.
import { getImageUrl, shouldShowTopImage } from '@/app/lists/pictures';
import { UuidListView } from '@/app/lists/TemplateListView';
import { Templates } from '@/app/navigation/names';
import { action } from '@/catalogue/engine/action';
import type { StoryFunction } from '@/catalogue/engine/stories';
import { images, images1, images2, images3, item } from '@/catalogue/fixtures/items';
import { settings } from '@/catalogue/fixtures/settings';

/**
 * Each key becomes a story name and each value the template that both the header decision and the
 * list receive.
 */
const looks = {
  Icon: Templates.ICON,
  'Icon Location': Templates.ICON_LOCATION,
  Thumb: Templates.THUMB_SQUARE,
  'Thumb wide': Templates.THUMB_WIDE,
  Photo: Templates.PHOTO,
  'Photo label': Templates.PHOTO_LABEL,
};

/**
 * Every row starts from the same item and must carry its own uuid, since the spread would
 * otherwise give all three the same one. The third row keeps the item's name, while the second has
 * a long one.
 */
const rows = [
  { ...item, uuid: 'a', name: 'The Keeper’s Daughter', images: images1, icon: 'power-1', tidbit: '543km' },
  {
    ...item,
    uuid: 'b',
    name: 'The Keeper’s Daughter and the Winter of the Long Boats',
    images: images2,
    subtitle: 'In cinemas now',
    icon: 'fire',
    tidbit: '1km',
  },
  { ...item, uuid: 'c', images: images3, icon: 'star-2', tidbit: '0.5km' },
];

/**
 * Created once at module level, so the list gets the same handler on every render and in every
 * story.
 */
const onRowPress = action('pressed list item');

const stories: StoryFunction = storiesOf => {
  for (const [name, template] of Object.entries(looks)) {
    // The header picture comes from the fixture's images, not from those of the rows. Whether it
    // appears depends on the template: when shouldShowTopImage declines, the list gets null
    // instead of a URL.
    storiesOf('Screens|Default').add(name, () => (
      <UuidListView
        data={rows}
        headerImage={shouldShowTopImage({ images, template }) ? getImageUrl(images) : null}
        template={template}
        onRowPress={onRowPress}
        settings={settings}
      />
    ));
  }
};
export default stories;
