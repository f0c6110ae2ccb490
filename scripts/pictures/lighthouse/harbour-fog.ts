/*
 * Paints three boats in fog behind a lamplit pier. Sky and glow are washed on first, then the
 * boats from far to near, then the pier, its lamp and a last bank of mist. One light value serves
 * the boats, the pier and the mist between the boats.
 */
import { lobsterBoat, traps, wharf } from '@/scripts/pictures/kit/harbour';
import { type Light, mist } from '@/scripts/pictures/kit/land';
import { grain, inLight } from '@/scripts/pictures/kit/light';
import { circle, type Drawing, rectangle } from '@/scripts/pictures/kit/sheet';
import { afloat } from '@/scripts/pictures/kit/water';

export const draw: Drawing = sheet => {
  const light: Light = {
    sky: ['#b9c3c6', '#c9d0d0', '#d6dad7', '#c3cbcb'],
    air: '#ccd3d2',
    sun: '#fdf6e4',
    from: { x: sheet.between(150, 300), y: sheet.height * 0.2 },
  };
  const horizon = sheet.height * 0.62;
  sheet.wash(sheet.down(0, sheet.height, [...light.sky, '#8d9ca1']));
  sheet.wash(
    sheet.glow(light.from, 420, [
      ['#fffaf0', 0, 0.9],
      ['#fffaf0', 0.2, 0.4],
      ['#fffaf0', 1, 0],
    ]),
  );
  // The order matters: y and size grow while distance falls, so nearer boats cover farther ones.
  const boats = [
    { x: sheet.between(330, 620), y: 20, size: 190, distance: 0.86, way: -1 as const },
    { x: sheet.between(-330, -160), y: 44, size: 250, distance: 0.78, way: 1 as const },
    { x: sheet.between(170, 270), y: 96, size: 360, distance: 0.58, way: -1 as const },
  ];
  for (const { x, y, size, distance, way } of boats) {
    const boat = lobsterBoat(x, horizon + y, size, way, '#28485a');
    afloat(sheet, boat, horizon + y + size * 0.03, '#c9d3d8', light, distance);
    // Mist follows each boat, so where the banks overlap the farthest boat lies under three of
    // them and the nearest under one.
    mist(sheet, horizon + y + 10, 120, light.air, 0.35, Math.round(size));
  }
  const deck = sheet.height - 190;
  const end = sheet.between(-110, -260);
  const pier = sheet.collect(() => {
    sheet.draw(wharf(sheet.left - 20, end, deck, 34, sheet.height + 30, '#3d4a52', '#8d9896'));
    // Each post runs 200 below the deck, and the deck is 190 above the sheet's foot, so no lower
    // end shows.
    for (const [back, tall] of [
      [40, 120],
      [250, 120],
      [460, 120],
    ] as const)
      sheet.draw(
        rectangle(end - back, deck - tall, 34, tall + 200, '#35424a'),
        rectangle(end - back, deck - tall, 10, tall + 200, '#93a09e', 'opacity="0.5"'),
      );
    sheet.draw(
      rectangle(end - 170, deck - 330, 12, 330, '#35424a'),
      rectangle(end - 170, deck - 330, 74, 9, '#35424a'),
      circle(end - 102, deck - 306, 15, '#ffe9b0'),
    );
    sheet.draw(traps(end - 420, deck - 10, 110));
  });
  inLight(sheet, pier, '#dbe3e4', light, 0.2, 5);
  // These must match the lantern drawn in the pier. The glow is added after inLight, so it stays
  // outside the pier's shading.
  const lamp = { x: end - 102, y: deck - 306 };
  sheet.draw(
    circle(
      lamp.x,
      lamp.y,
      170,
      sheet.glow(lamp, 170, [
        ['#ffedbd', 0, 0.95],
        ['#ffedbd', 0.25, 0.4],
        ['#ffedbd', 1, 0],
      ]),
    ),
  );
  mist(sheet, sheet.height - 60, 260, '#c2cbcc', 0.55, 31);
  grain(sheet);
};
