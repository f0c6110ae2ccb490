/*
 * Paints a mixing desk under windows that look out on an evening sea, with a lamp and headphones
 * resting at its back edge. The desk's upper line is worked out from the wall's foot, and knobs,
 * faders, lamp and headphones are all measured from it. Wall and windows come first, then the desk
 * strip by strip, then the lamp and its glow, and the headphones last.
 */
import type { Light } from '@/scripts/pictures/kit/land';
import { corners, grain } from '@/scripts/pictures/kit/light';
import { boards, seaView, window } from '@/scripts/pictures/kit/room';
import { circle, type Drawing, group, line, path, rectangle, shape } from '@/scripts/pictures/kit/sheet';
import { chance, mix } from '@/server/chance';

export const draw: Drawing = sheet => {
  const { left, width, height } = sheet;
  const desk = height * 0.62;
  const evening: Light = {
    sky: ['#24405e', '#5c7990', '#e3b592'],
    air: '#a9a0a0',
    sun: '#ffd6a0',
    from: { x: sheet.between(100, 260), y: 360 },
  };
  boards(sheet, { x: left, y: 0, width, height: desk }, '#56666e', Math.round(width / 60), false, 0.35);
  const panes = sheet.hasSides ? 3 : 1;
  const step = 500;
  for (let pane = 0; pane < panes; pane++) {
    // Centres the windows on x = 0: three of width 410 start at -705, -205 and 295, while a single
    // one of 580 starts at -290.
    const x = (pane - (panes - 1) / 2) * step - (panes === 1 ? 290 : 205);
    window(
      sheet,
      { x, y: 84, width: panes === 1 ? 580 : 410, height: 360, columns: 2, rows: 1, frame: '#d8dcd6' },
      () => {
        seaView(sheet, 340, evening, '#233f58');
        sheet.draw(
          rectangle(evening.from.x - 120, 346, 240, 5, '#ffdba8', 'opacity="0.8"'),
          rectangle(evening.from.x - 70, 366, 150, 4, '#ffdba8', 'opacity="0.6"'),
          rectangle(evening.from.x - 96, 392, 190, 4, '#ffdba8', 'opacity="0.4"'),
        );
      },
    );
  }
  // The desk leans towards us: rows of knobs, then faders, one strip for each voice.
  const top = desk - 30;
  // Narrower at the back than at the front. Using -left for the right edge relies on x = 0 being
  // the middle of the sheet.
  const panel = [
    { x: left - 20, y: height + 10 },
    { x: left + 30, y: top },
    { x: -left - 30, y: top },
    { x: -left + 20, y: height + 10 },
  ];
  sheet.draw(
    shape(panel, sheet.down(top, height, ['#3a4048', '#23272e', '#181b21'])),
    rectangle(left, top - 16, width, 20, '#6b4630'),
  );
  const strips = Math.round(width / 74);
  const random = chance('desk');
  const colours = ['#e9674a', '#f0bb4b', '#58b0a4', '#e8e2d2'];
  for (let strip = 0; strip < strips; strip++) {
    const across = (strip + 0.5) / strips - 0.5;
    // Places a strip at a given height so that it fans out towards us. On a width of 1480 there
    // are 20 strips, and the last runs from about 660 at the top to 712 at the foot. Knobs, slots
    // and caps use it so that they stay in line.
    const at = (y: number) => across * (width - 90 + ((y - top) / (height - top)) * 110);
    for (let row = 0; row < 4; row++) {
      const y = top + 36 + row * 34;
      const x = at(y);
      // The turn is about the knob's own centre, up to 130 either way, and moves only the pointer
      // mark.
      const turn = random(-130, 130);
      sheet.draw(
        `<ellipse cx="${x + 2}" cy="${y + 5}" rx="14" ry="10" fill="#0b0d11"/>`,
        `<ellipse cx="${x}" cy="${y}" rx="13" ry="9.5" fill="${mix(colours[row]!, '#22262d', 0.12)}"/>`,
        group(`transform="rotate(${turn} ${x} ${y})"`, rectangle(x - 1.4, y - 9, 2.8, 9, '#14171c')),
      );
    }
    const from = top + 178;
    const to = height - 44;
    sheet.draw(
      line(
        [
          { x: at(from), y: from },
          { x: at(to), y: to },
        ],
        '#08090c',
        7,
      ),
      circle(
        at(from - 12),
        from - 14,
        5,
        random() < 0.6 ? '#7fe08a' : random() < 0.5 ? '#ffcf5c' : '#3b4149',
      ),
    );
    // The cap stays between a quarter and three quarters of the way down its slot. The sine makes
    // neighbours follow a wave along the desk, and the random share roughens it; strip 0 lands
    // between 0.425 and 0.5.
    const y = from + (to - from) * (0.25 + 0.5 * (0.5 + 0.5 * Math.sin(strip * 0.9)) * random(0.7, 1));
    sheet.draw(
      rectangle(at(y) - 16, y - 12, 32, 28, '#0b0d11', 'rx="4"'),
      rectangle(at(y) - 16, y - 16, 32, 26, strip % 6 === 5 ? '#e9674a' : '#d9dbd8', 'rx="4"'),
      rectangle(at(y) - 16, y - 4.5, 32, 3, '#3b4149'),
    );
  }
  // Headphones on their hook, a small lamp on the desk.
  const lamp = { x: sheet.between(-390, -700), y: top - 210 };
  // Fades to nothing at 460, the radius of the circle it fills, so no edge shows. The screen blend
  // can only lighten what is already there, so it has to follow the desk.
  const cone = sheet.glow({ x: lamp.x + 80, y: top + 60 }, 460, [
    ['#ffd48a', 0, 0.6],
    ['#ffb35a', 0.4, 0.2],
    ['#ffb35a', 1, 0],
  ]);
  sheet.draw(
    line(
      [
        { x: lamp.x - 30, y: top },
        { x: lamp.x - 30, y: lamp.y + 50 },
        { x: lamp.x + 40, y: lamp.y },
      ],
      '#20242a',
      11,
      'stroke-linejoin="round"',
    ),
    path(
      `M${lamp.x + 18} ${lamp.y - 26} L${lamp.x + 74} ${lamp.y - 4} L${lamp.x + 122} ${lamp.y + 76} L${lamp.x + 18} ${lamp.y + 44}Z`,
      '#d59b3a',
    ),
    `<ellipse cx="${lamp.x + 70}" cy="${lamp.y + 62}" rx="54" ry="12" transform="rotate(17 ${lamp.x + 70} ${lamp.y + 62})" fill="#fff1c2"/>`,
    circle(lamp.x + 80, top + 60, 460, cone, 'style="mix-blend-mode:screen"'),
  );
  const phones = { x: sheet.between(330, 640), y: top - 6 };
  // Drawn after the glow, so the lamp does not lighten them. The cups come after the band and
  // cover its ends.
  sheet.draw(
    path(
      `M${phones.x - 70} ${phones.y - 30} C${phones.x - 78} ${phones.y - 158} ${phones.x + 78} ${phones.y - 158} ${phones.x + 70} ${phones.y - 30}`,
      'none',
      'stroke="#15181d" stroke-width="17"',
    ),
    path(
      `M${phones.x - 62} ${phones.y - 60} C${phones.x - 60} ${phones.y - 140} ${phones.x + 40} ${phones.y - 146} ${phones.x + 60} ${phones.y - 84}`,
      'none',
      'stroke="#6d7681" stroke-width="4"',
    ),
    rectangle(phones.x - 96, phones.y - 72, 46, 78, '#2a2f37', 'rx="18"'),
    rectangle(phones.x + 50, phones.y - 72, 46, 78, '#20242a', 'rx="18"'),
  );
  corners(sheet, 0.5);
  grain(sheet);
};
