/*
 * Draws a standing woman with a sword as a list of cut-outs, each with a name, a box (left, top,
 * width, height), the bone or bones it moves with and a callback that paints it. The list runs
 * from what lies behind, such as scarf and back hair, to what lies in front, such as fringe and
 * side locks. The callbacks draw in the coordinates of the whole picture, with the body centred on
 * x = 280, and share the palettes at the top. Paired parts are drawn once, for the right, and
 * flipped for the left.
 */
import { type Brush, middle } from './brush';
import { type FaceLook, paintFace, paintLids } from './face';
import { type Part, part } from './Part';

const ink = '#3a1f2c';
/**
 * From light to dark. The throat in paintTorso and the neck part both use the middle tone, so the
 * skin matches where the two meet.
 */
const skin = ['#fff0e4', '#fbd6be', '#dc9a84'] as const;
const hair = ['#7d5f70', '#43303e', '#20151e'] as const;
const face: FaceLook = { woman: true, skin, iris: ['#35286a', '#9a8cf4'], hair };

/**
 * Keys are fractions of the way from a shape's from to its to, both heights in the picture. For
 * silk on a sleeve from 200 to 460, the stop at 0.55 falls at 200 + 0.55 * 260 = 343.
 */
const rose = { 0: '#ff9db4', 0.5: '#e0567e', 1: '#8f2450' } as const;
const silk = { 0: '#ffffff', 0.55: '#f6ecf4', 1: '#d3bdd6' } as const;
const violet = { 0: '#b9a2ea', 0.5: '#7d62c4', 1: '#46347f' } as const;
const steel = { 0: '#f4f8ff', 0.4: '#c0cfe4', 1: '#7f90b0' } as const;
const gilt = { 0: '#fff3c4', 0.5: '#e8b048', 1: '#8f5a1c' } as const;

/** 560 by 680 points, the soles at 655. */
export const swordswoman: readonly Part[] = [
  part('scarfL', [300, 210, 160, 380], ['chest', 'scarf1', 'scarf2'], (brush) => paintScarf(brush, 1)),
  part('scarfR', [100, 210, 160, 380], ['chest', 'scarf1', 'scarf2'], (brush) => paintScarf(brush, -1)),
  part('backHair', [206, 70, 150, 360], ['head', 'hair1', 'hair2'], (brush) => {
    brush.shape(
      'M238,104 C218,170 214,270 226,360 C232,386 240,398 244,416 C252,396 260,392 266,372 C274,396 286,396 296,372 C302,392 310,396 318,416 C322,398 330,386 336,360 C348,270 344,170 322,104 Z',
      {
        fill: { 0: hair[1], 1: hair[2] },
        from: 90,
        to: 410,
        line: ink,
        width: 2,
      },
      (strands) => {
        for (const x of [234, 248, 264, 284, 302, 318])
          strands.line(`M${x},110 C${x - 8},210 ${x - 6},310 ${x + 4},400`, hair[0], 2, 0.5);
      },
    );
  }),

  part('feet', [230, 620, 100, 42], 'root', (brush) => {
    brush.mirrored((shoe) => {
      shoe
        .shape('M286,626 C286,648 292,657 306,657 C320,657 326,648 320,636 L318,622 Z', {
          fill: rose,
          from: 622,
          to: 657,
          line: ink,
          width: 2,
        })
        .ellipse(306, 648, 4, 3, { fill: '#f0c868' });
    }, middle);
  }),
  part('skirt', [150, 326, 260, 322], ['hips', 'skirt1', 'skirt2'], (brush) => {
    brush.shape(
      'M246,330 C230,420 190,540 164,624 C186,642 208,630 230,640 C250,648 266,636 280,642 C294,636 310,648 330,640 C352,630 374,642 396,624 C370,540 330,420 314,330 Z',
      { fill: silk, from: 330, to: 646, line: ink, width: 2.4 },
      (cloth) => {
        for (const [top, bottom] of [
          [256, 196],
          [268, 238],
          [292, 322],
          [304, 364],
        ] as const) {
          // A fold widens from 5 points at the waist to 20 at the hem. For 256 and 196 the left
          // edge runs from 256,330 past 230,440 to 190,650, and the right edge returns from
          // 210,650 past 240,440 to 261,330.
          cloth.soft(
            `M${top},330 C${(top + bottom) / 2 + 4},440 ${bottom},560 ${bottom - 6},650 L${bottom + 14},650 C${bottom + 16},560 ${(top + bottom) / 2 + 14},440 ${top + 5},330 Z`,
            '#a283b4',
            5,
            0.55,
          );
        }
        // Comes after the folds, so that the rose tint lies over their lower ends. The tint's path
        // goes down to 660, below the skirt's outline, which keeps its straight bottom edge off
        // the cloth.
        cloth
          .soft('M150,560 C230,612 330,612 410,560 L420,660 L140,660 Z', '#f48aa8', 16, 0.75)
          .line(
            'M170,606 C192,622 212,612 232,621 C252,628 266,618 280,623 C294,618 308,628 328,621 C348,612 368,622 390,606',
            '#fff0d0',
            2,
            0.9,
          )
          .gold(
            'M164,618 C186,636 208,624 230,634 C250,642 266,630 280,636 C294,630 310,642 330,634 C352,624 374,636 396,618',
            4.6,
          );
        // Plum blossoms above the hem.
        for (const [x, y, size] of [
          [206, 572, 7],
          [232, 592, 5],
          [350, 566, 7],
          [326, 592, 5],
          [366, 590, 4],
        ] as const) {
          // Petals stand 72 degrees apart, the first pointing up because -1.57 is about a quarter
          // turn back. For size 7 at 206,572 it is centred near 206,567.1 with a radius of 3.64;
          // the next centre is about 5.76 away, less than two radii, so neighbours overlap.
          for (let petal = 0; petal < 5; petal++) {
            const angle = (petal / 5) * Math.PI * 2 - 1.57;
            cloth.ellipse(
              x + Math.cos(angle) * size * 0.7,
              y + Math.sin(angle) * size * 0.7,
              size * 0.52,
              size * 0.52,
              { fill: '#f4799c' },
            );
          }
          // The petals leave a small hole between them. This centre, 2.1 in radius for size 7,
          // covers it and so has to come last.
          cloth.ellipse(x, y, size * 0.3, size * 0.3, { fill: '#ffe08a' });
        }
      },
    );
  }),
  part('panelL', [276, 322, 96, 250], ['hips', 'robe2'], (brush) => paintPanel(brush, 1)),
  part('panelR', [188, 322, 96, 250], ['hips', 'robe3'], (brush) => paintPanel(brush, -1)),

  part('sword', [104, 360, 140, 280], 'handR', (brush) => {
    // The order hides the joints: the guard, from 412 to 438, goes over the root of the blade at
    // 424, then the grip over the guard and the pommel over the end of the grip.
    brush
      .shape('M198,424 L205,427 L134,616 L122,632 L125,612 Z', {
        fill: steel,
        from: 420,
        to: 630,
        line: ink,
        width: 1.8,
      })
      .line('M201,428 L128,624', '#ffffff', 1.4, 0.9)
      .shape(
        'M182,412 C192,410 200,418 206,420 C214,424 222,424 226,432 C216,438 208,434 202,432 C194,430 186,424 182,412 Z',
        { fill: gilt, from: 408, to: 438, line: ink, width: 1.6 },
      )
      .shape('M204,420 L212,423 L227,376 L219,373 Z', {
        fill: violet,
        from: 368,
        to: 424,
        line: ink,
        width: 1.6,
      })
      .ellipse(224, 371, 5, 5, { fill: '#f0c45a', line: ink, width: 1.5 });
  }),
  part('tassel', [214, 366, 40, 80], ['handR', 'tassel1'], (brush) => {
    // The cord starts at 225,373, on the sword's pommel at 224,371, and both parts hang from
    // handR, so they stay joined. If the pommel moves, this point has to move too.
    brush.line('M225,373 C236,384 236,394 232,404', '#e0567e', 2);
    for (const x of [-5, -2, 1, 4]) brush.line(`M232,404 L${232 + x},436`, '#e0567e', 1.8);
    brush.ellipse(232, 403, 3.6, 3.6, { fill: '#7fd8b0', line: '#1a4a3c', width: 1.2 });
  }),

  part('torso', [222, 176, 116, 160], 'chest', paintTorso),
  part('belt', [232, 300, 96, 46], 'hips', (brush) => {
    // Closes the waist, since the torso ends at 310 and the skirt starts at 330. The belt's upper
    // edge sags from 304 at the sides to 310 in the middle, where it only just meets the torso; a
    // deeper curve would open a gap.
    brush.shape(
      'M242,304 C264,312 296,312 318,304 L324,336 C298,346 262,346 236,336 Z',
      { fill: violet, from: 304, to: 346, line: ink, width: 2 },
      (belt) => {
        belt
          .gold('M236,309 C262,317 298,317 324,309', 2.4)
          .gold('M230,334 C262,344 298,344 330,334', 2.4)
          .line('M236,321 C262,330 298,330 324,321', '#e4d8ff', 1.6, 0.7);
      },
    );
    brush.ellipse(280, 325, 9, 10, {
      fill: { 0: '#e8fff6', 0.5: '#7fd8b0', 1: '#2c8a6a' },
      from: 315,
      to: 335,
      line: '#8f5a1c',
      width: 2.4,
    });
  }),
  part('bow', [240, 326, 80, 190], ['hips', 'sash1', 'sash2'], (brush) => {
    brush
      .shape('M278,342 C268,390 272,440 258,500 L276,508 C282,450 284,400 286,342 Z', {
        fill: rose,
        from: 336,
        to: 510,
        line: ink,
        width: 1.7,
      })
      .shape('M282,342 C292,390 290,430 304,480 L290,490 C280,440 278,390 276,342 Z', {
        fill: rose,
        from: 330,
        to: 500,
        line: ink,
        width: 1.7,
      })
      .shape(
        'M280,342 C266,330 252,334 250,344 C250,356 268,356 280,346 C292,356 310,356 310,344 C308,334 294,330 280,342 Z',
        { fill: rose, from: 330, to: 358, line: ink, width: 1.7 },
      )
      .ellipse(280, 344, 5, 5, { fill: '#f0c868', line: ink, width: 1.4 });
  }),
  ...(
    [
      ['armL', 1],
      ['armR', -1],
    ] as const
  ).map(([bone, side]) => armPart(bone, side)),

  part('neck', [258, 146, 44, 48], 'chest', (brush) => {
    brush.shape(
      'M269,148 C270,166 268,176 260,184 C270,194 290,194 300,184 C292,176 290,166 291,148 Z',
      { fill: skin[1], line: '#8a4a3c', width: 1.3 },
      (neck) => {
        neck.soft('M264,146 L296,146 L294,168 C286,174 274,174 266,168 Z', skin[2], 3, 0.7);
      },
    );
  }),
  part('head', [214, 34, 132, 140], 'head', (brush) => {
    paintBuns(brush);
    // The lids part uses the same 280, 122 and 0.95. Change both together, or the lids no longer
    // sit on the eyes.
    brush.at(280, 122, 0.95, (head) => paintFace(head, face));
  }),
  part('lids', [246, 110, 68, 26], 'head', (brush) =>
    brush.at(280, 122, 0.95, (head) => paintLids(head, face)),
  ),
  part('fringe', [232, 56, 96, 100], 'head', paintFringe),
  part('lockL', [302, 96, 42, 190], ['head', 'lock1', 'lock2'], (brush) => paintLock(brush, 1)),
  part('lockR', [216, 96, 42, 190], ['head', 'lock1', 'lock2'], (brush) => paintLock(brush, -1)),
];

/**
 * A side of 1 keeps the drawing on the right and -1 flips it to the left. The part's box has to be
 * flipped with it: the right one starts at 300 and is 160 wide, so the left one starts at 560 -
 * 300 - 160 = 100.
 */
function paintScarf(brush: Brush, side: 1 | -1): void {
  brush.onSide(side, (scarf) => {
    scarf.shape(
      'M322,214 C378,250 412,310 404,380 C398,440 430,490 446,560 C450,574 440,582 428,572 C404,520 376,470 382,400 C388,340 360,280 310,236 Z',
      {
        fill: { 0: '#e8dcff', 0.5: '#b59cf0', 1: '#7f66cc' },
        from: 214,
        to: 580,
        line: ink,
        width: 2,
      },
      (cloth) => {
        cloth
          .soft(
            'M330,226 C380,270 404,330 396,400 C394,460 420,510 440,570 L430,574 C408,520 384,470 388,400 C392,340 366,290 320,240 Z',
            '#ffffff',
            4,
            0.6,
          )
          .gold('M322,212 C380,248 414,310 406,380 C400,440 432,490 448,562', 2);
      },
    );
  });
}

/**
 * At the waist the right panel starts at x = 290 and its mirror image ends at 270. The bow hangs
 * over the 20 points left between them.
 */
function paintPanel(brush: Brush, side: 1 | -1): void {
  brush.onSide(side, (panel) => {
    panel.shape(
      'M290,326 C300,390 312,460 326,530 C338,552 356,552 366,534 C350,460 332,390 316,326 Z',
      { fill: rose, from: 326, to: 556, line: ink, width: 2.2 },
      (cloth) => {
        // The last path uses relative curves, so its numbers are offsets: from 336,510 the first
        // curve ends at 347,509 and the second at 355,515. Changing the starting point moves the
        // whole ornament.
        cloth
          .soft('M304,326 C318,400 334,480 344,560 L354,556 C342,480 326,400 310,326 Z', '#6d1a3e', 5, 0.6)
          .soft('M294,330 C304,400 318,470 332,540 L338,540 C324,470 310,400 300,330 Z', '#ffd0dc', 3, 0.6)
          .gold('M292,322 C302,390 314,460 328,532 C340,548 354,548 366,530', 3.6)
          .line('M336,510 c2,-8 11,-8 11,-1 c5,-5 11,0 8,6', '#ffe0a0', 1.6);
      },
    );
  });
}

function paintTorso(brush: Brush): void {
  brush.shape(
    'M230,206 C244,194 258,188 266,184 L294,184 C302,188 316,194 330,206 C332,240 322,276 318,310 L242,310 C238,276 228,240 230,206 Z',
    { fill: rose, from: 180, to: 314, line: ink, width: 2.2 },
    (chest) => {
      // One path holds two closed outlines that mirror each other: an x on the left pairs with 560
      // - x on the right, as 230 with 330. Edit both halves alike.
      chest.soft(
        'M230,224 C240,256 244,286 242,316 L256,316 C256,284 250,250 240,214 Z M330,224 C320,256 316,286 318,316 L304,316 C304,284 310,250 320,214 Z',
        '#6d1a3e',
        5,
        0.7,
      );
    },
  );
  brush.shape('M266,184 C270,206 276,222 280,232 C284,222 290,206 294,184 Z', { fill: skin[1] });
  // The gold edge is passed separately because it follows just one long side of the strip, while
  // the ink line goes all the way round.
  const band = (path: string, edge: string): void => {
    brush.shape(path, { fill: silk, from: 180, to: 306, line: ink, width: 1.6 });
    brush.gold(edge, 2);
  };
  // Order matters where the bands cross: this one, from the right shoulder down to the left, ends
  // up beneath the next.
  band(
    'M294,182 L305,188 C298,226 284,264 266,300 L254,296 C272,262 286,222 288,192 Z',
    'M305,188 C298,228 284,266 266,301',
  );
  band(
    'M266,182 L255,188 C260,228 278,270 302,308 L314,302 C292,266 276,226 272,192 Z',
    'M255,188 C260,228 278,272 303,309',
  );
}

/** Drawn for the right of the picture: a sleeve that opens wide. */
function armPart(bone: 'armL' | 'armR', side: 1 | -1): Part {
  return part(
    bone,
    side > 0 ? [300, 190, 112, 280] : [148, 190, 112, 280],
    ['chest', bone, 'sleeve1'],
    (brush) => {
      brush.onSide(side, (arm) => {
        // The hand goes first, so that the sleeve covers the wrist. The shoulder cap follows the
        // sleeve to hide its top edge, and the cap's gold rim comes last.
        arm
          .shape('M343,392 C338,402 340,416 347,422 C356,428 366,422 368,410 C370,400 368,394 365,390 Z', {
            fill: { 0: skin[0], 1: skin[1] },
            from: 390,
            to: 428,
            line: '#8a4a3c',
            width: 1.5,
          })
          .line('M346,408 C352,406 357,406 362,408 M347,414 C353,412 357,412 361,414', '#b8745c', 1.3)
          .shape(
            'M322,202 C342,204 350,224 354,250 C362,300 382,350 402,412 C406,432 392,450 372,458 C366,430 358,408 342,396 C332,340 318,270 310,226 Z',
            { fill: silk, from: 200, to: 460, line: ink, width: 2.2 },
            (sleeve) => {
              // The pink tint reaches below the sleeve's lowest point, so its lower edge stays off
              // the silk. The first gold stroke follows the opening and ends at x = 371, where the
              // second takes over along the bottom edge.
              sleeve
                .soft(
                  'M318,226 C330,290 344,350 352,400 L364,410 C352,350 336,280 326,222 Z',
                  '#a283b4',
                  5,
                  0.7,
                )
                .soft(
                  'M344,230 C356,300 376,360 396,420 L386,440 C366,370 348,300 338,230 Z',
                  '#ffffff',
                  4,
                  0.8,
                )
                .soft('M340,380 C362,396 376,430 376,470 L412,450 L410,400 Z', '#f48aa8', 10, 0.6)
                .gold('M340,398 C358,410 366,432 371,460', 3)
                .gold('M371,456 C392,448 404,432 401,410', 4.4);
            },
          )
          .shape(
            'M314,204 C324,192 344,198 350,216 C354,232 350,244 342,250 C332,240 322,236 312,238 Z',
            { fill: rose, from: 196, to: 250, line: ink, width: 2 },
            (cap) => {
              cap.soft(
                'M322,204 C332,200 342,206 345,218 L334,220 C330,212 326,210 320,212 Z',
                '#ffe0e8',
                3,
                0.8,
              );
            },
          )
          .gold('M312,238 C322,236 334,241 342,250', 3);
      });
    },
  );
}

/**
 * Paints into the head part, so buns and beads have to stay within that box: x from 214 to 346, y
 * from 34 to 174.
 */
function paintBuns(brush: Brush): void {
  brush.mirrored((side) => {
    side
      .shape('M300,74 C296,52 312,40 326,44 C342,48 344,68 332,80 C322,88 306,86 300,74 Z', {
        fill: { 0: hair[0], 1: hair[2] },
        from: 42,
        to: 88,
        line: ink,
        width: 2,
      })
      .line('M308,60 C314,50 326,50 332,58 M306,70 C316,60 328,62 334,68', '#b8a0b0', 2, 0.6)
      .ellipse(310, 80, 5, 5, {
        fill: { 0: '#ffd0dc', 1: '#d9486e' },
        from: 75,
        to: 85,
        line: '#8f5a1c',
        width: 1.6,
      })
      .line('M314,84 C322,94 324,106 322,116', '#f0c868', 1.6);
    for (const y of [98, 108, 117])
      side.ellipse(323, y, 2.3, 2.6, { fill: '#ff9db4', line: '#8f5a1c', width: 0.9 });
  }, middle);
}

function paintFringe(brush: Brush): void {
  brush.mirrored((side) => {
    side.shape(
      'M280,70 C304,68 318,84 320,112 C321,126 317,138 313,148 C311,134 310,118 303,108 C297,99 288,94 280,92 Z',
      {
        fill: { 0: hair[0], 0.35: hair[1], 1: hair[2] },
        from: 68,
        to: 148,
        line: ink,
        width: 1.9,
      },
      (strands) => {
        strands
          .line('M282,78 C300,82 312,100 314,132', '#b8a0b0', 2.2, 0.55)
          .line('M286,86 C298,92 307,106 310,126', hair[2], 1.5, 0.8);
      },
    );
  }, middle);
  // Each mirrored half closes on x = 280 between 70 and 92, which leaves an outlined seam. The
  // centre locks and then the diamond, from 70 to 94, cover it, so they have to come after both
  // halves.
  brush
    .shape(
      'M260,86 C258,96 256,104 258,114 C262,108 265,104 268,100 C268,108 270,112 273,117 C276,108 278,104 280,99 C282,104 284,108 287,117 C290,112 292,108 292,100 C295,104 298,108 302,114 C304,104 302,96 300,86 C296,74 264,74 260,86 Z',
      {
        fill: { 0: hair[1], 1: hair[2] },
        from: 80,
        to: 118,
        line: ink,
        width: 1.5,
      },
    )
    .shape('M280,70 L286,80 L280,94 L274,80 Z', { fill: gilt, from: 70, to: 94, line: ink, width: 1.5 })
    .ellipse(280, 82, 2.6, 3.4, { fill: '#e0567e' });
}

/**
 * Starts at 104, while the side of the fringe reaches down to 148, so the two overlap and leave no
 * gap at the temple.
 */
function paintLock(brush: Brush, side: 1 | -1): void {
  brush.onSide(side, (lock) => {
    lock.shape(
      'M309,104 C324,124 324,170 320,210 C318,244 326,262 317,282 C314,256 304,240 307,206 C310,166 310,130 304,110 Z',
      {
        fill: { 0: hair[1], 1: hair[2] },
        from: 100,
        to: 282,
        line: ink,
        width: 1.7,
      },
      (strands) => {
        strands.line('M312,116 C319,160 311,220 316,270', hair[0], 2, 0.6);
      },
    );
  });
}
