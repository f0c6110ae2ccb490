// Meadow Church: 35 people, one room, one tab.
// Since the chapel's roof came down in a storm, they meet in the old dairy at Larkin's farm, outside Tansy Corner.
// Hanne Larkin (farmer, elder) leads; Joel Pruitt (plays the accordion) preaches every other week.
// Picture: dairy-in-the-meadow, a low whitewashed dairy with a green door and a silo, high grass.
import { type Church, event, list, page, person, talk } from '@/server/content/source';

const dairy = 'Larkin Farm, 212 Dairy Lane, Tansy Corner, 05555';

export const church: Church = {
  keyword: 'meadow',
  name: 'Meadow Church',
  description: 'Thirty-five people in an old dairy outside Tansy Corner. Boots are welcome.',
  picture: 'dairy-in-the-meadow',
  colour: '#3F6B35',
  colourInDark: '#549C43',
  profile: false,
  tabs: [
    list('Meadow', { icon: 'leaf', rows: 'square pictures', picture: 'dairy-in-the-meadow', more: false }, [
      event('Sunday in the dairy', 'every Sunday 10:30 to 11:45', {
        picture: 'dairy-in-the-meadow',
        under: 'Sundays at half past ten',
        text: 'We sing four songs, read one passage and talk about it. Somebody always brings eggs to give away. The floor is cold until May: keep your coat on.',
        address: dairy,
      }),
      event('Soup after milking', 'every other Thursday 18:30 to 20:00', {
        picture: 'soup-after-milking',
        under: 'Every other Thursday evening',
        text: 'One pot, whatever the gardens gave. Hanne ladles, you bring a bowl. At half past seven Joel plays, and whoever wants to sing stays.',
        address: dairy,
      }),
      talk(1, 'The field does it by itself', 'Hanne Larkin', 'Mark 4:26-29', {
        picture: 'ripening-field',
        text: 'A farmer on the one parable that admits she sleeps at night. What grows while we are not looking, and what to do in the meantime.',
        listen: true,
      }),
      talk(2, 'A bruised reed', 'Joel Pruitt', 'Isaiah 42:1-4', {
        picture: 'poster-a-bruised-reed',
        text: 'Joel brought a cracked reed from his accordion and played it. Then he read what God does with such things.',
        listen: true,
      }),
      person('Hanne Larkin', 'Elder, and the one with the key', {
        picture: 'hanne-larkin',
        text: 'Up from five. The best time to reach her is noon.',
        phone: '555-0162',
        email: 'hanne@meadow.example',
        saveContact: true,
      }),
      page('How to find us', {
        picture: 'gravel-lane',
        text: 'From the feed store follow Dairy Lane for two miles. When the road turns to gravel you are nearly there. Park on the grass left of the silo; the door is the green one.',
        address: dairy,
      }),
    ]),
  ],
};
