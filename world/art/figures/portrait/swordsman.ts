/*
 * Holds the swordsman as a list of parts from back to front, the cape first and the locks of hair
 * last. Every part has a box in the picture, the bones it hangs on and a function that paints it
 * in picture coordinates. Small parts are painted in place, larger ones by the helpers below the
 * list. Paired pieces are drawn once for the right of the picture and flipped about the middle for
 * the other side. The order of the list decides what covers what, so a part can't be moved in it
 * freely.
 */
import { type Brush, middle } from './brush';
import { type FaceLook, paintFace, paintLids } from './face';
import { type Part, part } from './Part';

const ink = '#2a1a24';
/**
 * From light to shadow, the order FaceLook expects; hands and neck take their tones from here too,
 * so they match the face.
 */
const skin = ['#ffe9d6', '#f8cfae', '#cf8a6c'] as const;
const hair = ['#75606e', '#40303c', '#1e141c'] as const;
const face: FaceLook = { woman: false, skin, iris: ['#3a2420', '#a8683c'], hair };

/**
 * The keys are shares of the way between from and to of the shape that uses them. On the cape,
 * from 190 to 630, the middle red lies at 410.
 */
const red = { 0: '#e0523c', 0.5: '#b8302c', 1: '#6d1824' } as const;
const blue = { 0: '#5f9ad8', 0.45: '#2f62a4', 1: '#1a3768' } as const;
const white = { 0: '#ffffff', 0.6: '#e9e4ea', 1: '#b9b0c8' } as const;
const steel = { 0: '#f4f8ff', 0.35: '#b8c6da', 0.7: '#6f7f9c', 1: '#a8b6cc' } as const;

const gilt = { 0: '#fff0b0', 0.5: '#e0a83c', 1: '#8f5a1c' };

/** 560 by 680 points, the soles at 655. */
export const swordsman: readonly Part[] = [
  part('cape', [112, 180, 336, 460], ['chest', 'cape1', 'cape2'], (brush) => {
    const cloth =
      'M206,196 C186,300 152,470 124,586 C146,612 172,598 196,616 C222,634 250,610 280,622 C310,610 338,634 364,616 C388,598 414,612 436,586 C408,470 374,300 354,196 Z';
    // The hem is painted among the folds, so it is clipped to the cloth and the dark outline goes
    // over it.
    brush.shape(cloth, { fill: red, from: 190, to: 630, line: ink, width: 2.6 }, (folds) => {
      // Dark folds come first, then a wide shadow down the middle behind the body, then light
      // streaks near the edges. The left streak is stronger, 0.6 against 0.4.
      folds
        .soft('M220,200 C214,340 196,500 172,640 L208,640 C224,500 236,360 244,220 Z', '#4a0f1c', 7, 0.65)
        .soft('M340,200 C346,340 364,500 388,640 L352,640 C336,500 324,360 316,220 Z', '#4a0f1c', 7, 0.65)
        .soft('M244,300 L316,300 L330,640 L230,640 Z', '#3c0c18', 12, 0.8)
        .soft('M190,260 C176,360 158,480 140,590 L152,596 C172,480 188,370 200,270 Z', '#ff8a6a', 4, 0.6)
        .soft('M370,260 C384,360 402,480 420,590 L408,596 C388,480 372,370 360,270 Z', '#ff8a6a', 4, 0.4)
        .gold(
          'M118,578 C146,602 172,588 196,606 C222,624 250,600 280,612 C310,600 338,624 364,606 C388,588 414,602 442,578',
          5,
        );
    });
  }),

  part('backHair', [212, 60, 150, 290], ['head', 'hair1', 'hair2'], (brush) => {
    // Painted behind the neck and head, which come later in the list and hide its upper middle.
    // With three bones it bends as a mesh, the tips following hair2.
    brush.shape(
      'M238,100 C222,160 220,230 232,300 C238,320 246,330 252,344 C258,326 264,322 272,306 C280,326 288,322 300,340 C306,322 322,310 328,286 C342,230 338,160 322,100 Z',
      {
        fill: { 0: hair[1], 1: hair[2] },
        from: 90,
        to: 340,
        line: ink,
        width: 2,
      },
      (strands) => {
        for (const x of [240, 256, 272, 292, 310])
          strands.line(`M${x},110 C${x - 8},190 ${x - 4},260 ${x + 4},330`, hair[0], 2, 0.5);
      },
    );
  }),

  part('legs', [212, 440, 136, 220], 'root', (brush) => {
    // Drawn for the right, from x 284, and flipped about 280, so the other leg begins at 276 and a
    // gap of 8 stays between them. The trousers reach down to 570 while the boots begin at 540,
    // which hides the lower edge of the cloth; the gold band then covers the rim of the boot.
    brush.mirrored((leg) => {
      leg
        .shape('M284,440 C284,480 286,530 288,570 L330,570 C334,530 334,480 332,440 Z', {
          fill: white,
          from: 440,
          to: 580,
          line: ink,
          width: 2,
        })
        .shape(
          'M284,540 C284,580 284,610 286,630 C284,646 288,655 304,656 L336,656 C346,654 344,642 338,634 C330,622 332,580 333,540 Z',
          {
            fill: { 0: '#7a5040', 0.5: '#4a2c26', 1: '#2c1a1a' },
            from: 540,
            to: 656,
            line: ink,
            width: 2.4,
          },
          (boot) => {
            boot
              .soft('M292,546 L300,546 L298,630 L290,630 Z', '#c89478', 3, 0.7)
              .line('M284,600 C300,606 320,606 334,600', '#20100f', 2, 0.7)
              .line('M284,616 C300,622 320,622 336,616', '#20100f', 1.6, 0.6);
          },
        )
        .gold('M283,544 C298,552 318,552 334,544', 5);
    }, middle);
  }),

  part('robeInner', [236, 320, 88, 270], ['hips', 'robe1'], (brush) => {
    // Lies under the two blue panels, which follow in the list, so it shows mainly in the opening
    // between them.
    brush.shape(
      'M256,322 C250,400 244,490 240,566 C262,584 298,584 320,566 C316,490 310,400 304,322 Z',
      { fill: white, from: 320, to: 580, line: ink, width: 2 },
      (cloth) => {
        cloth
          .soft('M270,322 L262,590 L276,590 L280,322 Z', '#8f86a8', 5, 0.6)
          .soft('M296,322 L302,590 L314,590 L304,322 Z', '#8f86a8', 5, 0.6);
        cloth.gold('M236,556 C262,574 298,574 324,556', 4);
      },
    );
  }),
  ...robePanels(),

  part('sword', [96, 356, 150, 290], 'handR', (brush) => {
    // Blade, guard, grip and pommel go on in this order, so the guard hides the root of the blade.
    // The arm comes later in the list, which lets the hand close over the grip. The sword hangs on
    // handR, a child of armR, so it follows the arm and adds a small sway of its own.
    brush
      .shape('M196,424 L204,428 L128,622 L116,636 L118,616 Z', {
        fill: steel,
        from: 420,
        to: 630,
        line: ink,
        width: 2,
      })
      .line('M199,430 L121,628', '#ffffff', 1.6, 0.9)
      .shape('M176,410 C188,420 206,428 224,428 C224,434 216,438 206,436 C192,434 180,426 174,418 Z', {
        fill: gilt,
        from: 408,
        to: 438,
        line: ink,
        width: 1.8,
      })
      .shape('M202,420 L212,424 L228,372 L218,369 Z', {
        fill: { 0: '#8a3a30', 1: '#4a1a1c' },
        from: 368,
        to: 424,
        line: ink,
        width: 1.8,
      })
      .ellipse(225, 367, 6, 6, { fill: '#f0c45a', line: ink, width: 1.6 });
  }),

  part('torso', [206, 172, 148, 158], 'chest', paintTorso),
  part('belt', [224, 306, 112, 40], 'hips', (brush) => {
    brush.shape(
      'M230,310 C256,320 304,320 330,310 L334,334 C304,344 256,344 226,334 Z',
      {
        fill: { 0: '#8f4434', 1: '#4a1c1e' },
        from: 308,
        to: 344,
        line: ink,
        width: 2.2,
      },
      (belt) => {
        // Both lines start outside the belt, at 224 and 222, and the clip cuts them flush with its
        // ends.
        belt.gold('M224,315 C256,325 304,325 336,315', 2.6).gold('M222,333 C256,343 304,343 338,333', 2.6);
      },
    );
    brush.ellipse(280, 328, 14, 12, {
      fill: gilt,
      from: 316,
      to: 340,
      line: ink,
      width: 2,
    });
    // The stone lies on the gilt buckle around the same centre, leaving a rim of about 6 points.
    brush.ellipse(280, 328, 7.4, 6.4, {
      fill: { 0: '#d8fff0', 0.5: '#5fc89a', 1: '#1f7a5c' },
      from: 321,
      to: 335,
      line: '#1a4a3c',
      width: 1.2,
    });
  }),
  part('sash', [286, 330, 50, 190], ['hips', 'sash1', 'sash2'], (brush) => {
    brush
      .shape('M296,336 C304,380 300,420 310,470 L328,462 C318,420 320,380 312,334 Z', {
        fill: red,
        from: 330,
        to: 480,
        line: ink,
        width: 1.8,
      })
      .line('M304,344 C312,390 308,430 318,464', '#ff9a7a', 1.6, 0.6)
      .ellipse(300, 352, 7, 7, { fill: '#7fd8b0', line: '#1a4a3c', width: 1.8 })
      .line('M300,360 L300,384', '#c8372d', 2.4);
    // Four threads leave the end of the cord at 300, 384 and spread to x 296, 298.6, 301.4 and
    // 304.
    for (const x of [-4, -1.4, 1.4, 4]) brush.line(`M300,384 L${300 + x},416`, '#d9483a', 2);
  }),

  ...(
    [
      ['armL', 1],
      ['armR', -1],
    ] as const
  ).flatMap(([bone, side]) => [armPart(bone, side)]),

  part('neck', [256, 138, 48, 54], 'chest', (brush) => {
    // The head is painted later and covers the top of the neck: its chin comes down to about y
    // 156, while the neck begins at 140. The soft patch is the shadow beneath the chin.
    brush.shape(
      'M266,140 C267,160 264,172 258,182 C270,192 290,192 302,182 C296,172 293,160 294,140 Z',
      { fill: skin[1], line: '#6b3526', width: 1.4 },
      (neck) => {
        neck.soft('M262,140 L298,140 L296,164 C286,170 274,170 264,164 Z', skin[2], 3, 0.8);
      },
    );
  }),
  part('head', [226, 30, 108, 150], 'head', (brush) => {
    paintTopknot(brush);
    // Puts the point between the eyes at 280, 114, so the chin lands near 114 + 44 * 0.96 = 156.
    // The lids use the same three numbers and must change along with these, or they would miss the
    // eyes.
    brush.at(280, 114, 0.96, (head) => paintFace(head, face));
  }),
  part('lids', [246, 102, 68, 26], 'head', (brush) =>
    brush.at(280, 114, 0.96, (head) => paintLids(head, face)),
  ),
  part('fringe', [232, 56, 96, 100], 'head', paintFringe),
  part('lockL', [300, 84, 40, 150], ['head', 'lock1'], (brush) => paintLock(brush, 1)),
  part('lockR', [220, 84, 40, 150], ['head', 'lock1'], (brush) => paintLock(brush, -1)),
];

/**
 * L and R are the figure's own sides: he faces the viewer, so robeL is on the right of the
 * picture. The boxes mirror each other about 280, as 276 to 406 becomes 154 to 284. Each panel has
 * its own lower joint, so the two swing apart a little.
 */
function robePanels(): Part[] {
  return (
    [
      ['robeL', 1, 'robe2'],
      ['robeR', -1, 'robe3'],
    ] as const
  ).map(([name, side, bone]) =>
    part(name, side > 0 ? [276, 318, 130, 294] : [154, 318, 130, 294], ['hips', bone], (brush) => {
      const draw = (panel: Brush): void => {
        // Given in coordinates of the right side. For robeR onSide flips the drawing, so the inner
        // edge at x 288 lands at 272.
        panel.shape(
          'M288,322 C296,400 306,490 314,574 C344,600 376,596 396,576 C380,490 350,392 330,322 Z',
          { fill: blue, from: 320, to: 600, line: ink, width: 2.4 },
          (cloth) => {
            cloth
              .soft(
                'M312,322 C326,410 340,500 346,600 L366,600 C356,500 336,400 322,322 Z',
                '#0f2148',
                6,
                0.75,
              )
              .soft(
                'M300,330 C308,410 318,490 326,570 L334,572 C326,480 316,410 308,330 Z',
                '#a8d0ff',
                4,
                0.5,
              )
              .line('M346,380 C362,440 376,510 386,574', '#a8d0ff', 2.6, 0.35)
              .gold('M291,318 C299,400 309,490 317,580', 4.4)
              .gold('M310,566 C342,590 374,586 400,566', 5);
            // Clouds in the corner.
            cloth.line(
              'M330,560 c2,-10 14,-10 14,-1 c6,-6 14,0 10,7 M352,540 c2,-9 12,-9 12,-1 c5,-5 12,0 9,6',
              '#f0cc78',
              1.8,
              0.9,
            );
          },
        );
      };
      brush.onSide(side, draw);
    }),
  );
}

/**
 * Goes from the cloth outwards: blue coat, white collar, steel plate, its gold rim and the stone.
 * The collar bands run down to about y 314, and the plate painted over them hides their lower
 * ends.
 */
function paintTorso(brush: Brush): void {
  brush.shape(
    'M212,208 C224,192 250,186 264,180 L296,180 C310,186 336,192 348,208 C350,240 338,282 332,324 L228,324 C222,282 210,240 212,208 Z',
    { fill: blue, from: 176, to: 326, line: ink, width: 2.4 },
    (chest) => {
      chest.soft(
        'M212,230 C226,270 228,300 226,330 L246,330 C244,290 236,250 224,216 Z M348,230 C334,270 332,300 334,330 L314,330 C316,290 324,250 336,216 Z',
        '#0f2148',
        6,
        0.8,
      );
    },
  );
  // The right side of the collar lies under the left one.
  const band = (path: string, edge: string): void => {
    // The gold follows one long edge of the band, so it needs a path of its own and covers the
    // dark line there.
    brush.shape(path, { fill: white, from: 176, to: 316, line: ink, width: 1.8 });
    brush.gold(edge, 2.4);
  };
  band(
    'M296,178 L308,184 C300,220 284,262 262,300 L248,296 C272,262 288,220 290,190 Z',
    'M308,184 C300,222 284,264 262,301',
  );
  band(
    'M264,178 L252,184 C258,226 280,272 312,314 L326,306 C296,268 274,226 270,190 Z',
    'M252,184 C258,226 280,274 313,316',
  );
  // Breastplate
  brush.shape(
    'M222,236 C240,246 262,262 280,284 C298,262 320,246 338,236 C342,262 336,290 330,312 C300,322 260,322 230,312 C224,290 218,262 222,236 Z',
    { fill: steel, from: 236, to: 322, line: ink, width: 2.4 },
    (plate) => {
      // White on the left and dark blue on the right round the steel; the seam starts at the tip
      // of the neckline, 280, 284, and the scrolls mirror each other about it.
      plate
        .soft('M228,250 C244,262 254,280 256,306 L236,306 C232,288 226,270 228,250 Z', '#ffffff', 4, 0.8)
        .soft('M334,250 C322,264 312,284 310,316 L332,316 Z', '#3a4a6c', 6, 0.7)
        .line('M280,284 L280,322', '#4a5a7c', 1.8, 0.8)
        .line(
          'M238,286 c8,-14 22,-12 22,0 c0,8 -10,10 -13,4 M322,286 c-8,-14 -22,-12 -22,0 c0,8 10,10 13,4',
          '#e8bc5c',
          2.4,
        );
    },
  );
  // Repeats the upper edge of the plate point by point, so both paths have to change together. The
  // stone is set over the tip where the two halves meet.
  brush.gold('M222,236 C240,246 262,262 280,284 C298,262 320,246 338,236', 4.4);
  brush.ellipse(280, 286, 8, 9, {
    fill: { 0: '#ffb0a0', 0.5: '#d13b3b', 1: '#6d1420' },
    from: 277,
    to: 295,
    line: '#7a4a14',
    width: 2.4,
  });
}

/** Drawn for the right of the picture. */
function armPart(bone: 'armL' | 'armR', side: 1 | -1): Part {
  // Works downwards from the sleeve: the bracer starts at y 312, above the sleeve's end at 324,
  // and a gold band covers the seam. The hand follows below the second band, and the shoulder
  // plates come last to hide the top of the sleeve.
  const draw = (arm: Brush): void => {
    arm
      .shape(
        'M334,206 C360,206 372,232 376,268 C380,300 378,314 372,324 L336,320 C330,290 322,250 320,226 Z',
        { fill: blue, from: 200, to: 324, line: ink, width: 2.4 },
        (sleeve) => {
          sleeve
            .soft('M330,230 C336,270 340,300 342,330 L326,330 L316,226 Z', '#0f2148', 5, 0.8)
            .line('M360,236 C366,264 367,288 364,312', '#a8d0ff', 3, 0.5);
        },
      )
      .shape(
        'M338,312 C336,344 340,370 344,390 L368,388 C374,364 376,338 374,314 Z',
        { fill: steel, from: 300, to: 392, line: ink, width: 2.4 },
        (bracer) => {
          bracer
            .soft('M360,312 L374,312 L370,392 L358,392 Z', '#ffffff', 3, 0.6)
            .soft('M338,312 L348,312 L352,392 L342,392 Z', '#3a4a6c', 4, 0.6)
            .line('M340,338 L374,338 M342,362 L372,362', '#5a6a8c', 1.8);
        },
      )
      .gold('M336,316 C350,322 364,322 376,316', 4.6)
      .gold('M342,388 C352,392 360,392 370,388', 4)
      .shape('M343,392 C338,402 340,418 348,424 C358,430 370,424 372,412 C374,402 372,394 368,391 Z', {
        fill: { 0: skin[0], 1: skin[1] },
        from: 390,
        to: 428,
        line: '#6b3526',
        width: 1.8,
      })
      .line('M346,408 C352,406 358,406 364,408 M347,415 C353,413 358,413 364,415', '#a8644c', 1.5);
    // Shoulder plates, the lowest first.
    for (const [shift, grow] of [
      [22, 0.9],
      [11, 0.96],
      [0, 1],
    ] as const) {
      // Scale stays 1, so the plates differ by their shift down and their reach alone. The
      // callback can go on using arm, since at passes the same brush and moves the shared context.
      arm.at(0, shift, 1, () => {
        // Lower plates end nearer to the body: 378 for 0.9, 381.6 for 0.96 and 384 for the top
        // one.
        const reach = 384 - (1 - grow) * 60;
        const lame = `M312,206 C322,186 352,180 370,196 C382,206 ${reach},222 ${reach},236 C364,226 338,226 318,238 C312,228 310,216 312,206 Z`;
        arm.shape(lame, { fill: steel, from: 184, to: 240, line: ink, width: 2.2 }, (plate) => {
          plate.soft(
            'M326,194 C340,188 354,190 362,198 L350,208 C340,202 332,204 324,208 Z',
            '#ffffff',
            3,
            0.9,
          );
        });
        arm.gold(`M318,237 C338,225 364,225 ${reach},235`, 3.6);
      });
    }
    // The stud comes after the loop, so it sits on the uppermost plate.
    arm.ellipse(346, 206, 8, 8, {
      fill: gilt,
      from: 198,
      to: 214,
      line: ink,
      width: 1.8,
    });
  };
  // One bone makes the whole arm a stiff picture that turns at the shoulder. The boxes mirror each
  // other: 306 to 390 on one side, 170 to 254 on the other.
  return part(bone, side > 0 ? [306, 176, 84, 256] : [170, 176, 84, 256], bone, (brush) => {
    brush.onSide(side, draw);
  });
}

function paintTopknot(brush: Brush): void {
  // The hairpin is stroked twice, dark at 5 and gold at 2.8, which leaves a dark rim of 1.1 on
  // both sides. The crown is painted over it, so the pin seems to pass through.
  brush
    .shape('M262,66 C254,44 268,32 280,32 C292,32 306,44 298,66 Z', {
      fill: { 0: hair[0], 1: hair[2] },
      from: 32,
      to: 66,
      line: ink,
      width: 2,
    })
    .line('M270,42 C276,38 284,38 290,42', '#a890a0', 2.4, 0.7)
    .line('M244,62 L316,54', '#5a3414', 5)
    .line('M244,62 L316,54', '#f0c868', 2.8)
    .shape('M260,70 C260,58 266,52 272,50 L280,42 L288,50 C294,52 300,58 300,70 Z', {
      fill: { 0: '#fff3c4', 0.5: '#e8b048', 1: '#8f5a1c' },
      from: 42,
      to: 70,
      line: ink,
      width: 1.8,
    })
    .ellipse(280, 60, 4, 5, { fill: '#d13b3b', line: '#7a4a14', width: 1.4 });
}

function paintFringe(brush: Brush): void {
  // Hair over the head, parted in the middle.
  brush.mirrored((side) => {
    // One half of the hair, from the parting at x 280 out to 320; the flip gives the other half
    // down to 240. As a later part than the head, it covers the top of the face and the foot of
    // the topknot.
    side.shape(
      'M280,64 C304,62 318,78 320,104 C321,118 318,128 315,138 C312,126 310,112 304,102 C298,92 288,86 280,82 Z',
      {
        fill: { 0: hair[0], 0.35: hair[1], 1: hair[2] },
        from: 62,
        to: 138,
        line: ink,
        width: 2,
      },
      (strands) => {
        strands
          .line('M282,72 C300,76 312,94 314,124', '#a890a0', 2.2, 0.55)
          .line('M284,78 C298,84 307,98 311,118', hair[2], 1.6, 0.8)
          .line('M290,66 C308,72 317,90 318,112', hair[2], 1.6, 0.7);
      },
    );
  }, middle);
  // A loose strand on the left of the picture, not mirrored, which breaks the symmetry and lies
  // over the parting.
  brush.shape(
    'M276,76 C266,86 258,98 254,120 C262,112 268,100 274,94 C272,102 272,108 274,114 C280,102 284,92 284,78 Z',
    {
      fill: { 0: hair[1], 1: hair[2] },
      from: 76,
      to: 120,
      line: ink,
      width: 1.6,
    },
  );
}

/**
 * Both locks hang on the head and lock1, so they sway the same way. Those joints stand at y 160
 * and 170: above them the hair keeps to the head, below it follows lock1, and the bend falls in
 * the 10 points between.
 */
function paintLock(brush: Brush, side: 1 | -1): void {
  brush.onSide(side, (lock) => {
    lock.shape(
      'M308,92 C322,108 324,140 320,170 C318,194 324,210 316,228 C314,206 306,196 308,170 C310,140 310,114 304,98 Z',
      {
        fill: { 0: hair[1], 1: hair[2] },
        from: 92,
        to: 228,
        line: ink,
        width: 1.8,
      },
      (strands) => {
        strands.line('M312,104 C318,140 312,180 316,216', hair[0], 2, 0.6);
      },
    );
  });
}
