/*
 * Turns a text into a `TipLabel` on a layer, at once or when its queue hands it out, and holds its
 * reading place in `ui.room` until the animator or a timeout closes it.
 */
import type { Rectangle } from '#engine';
import { LayerId } from '../UILayer';
import { ui } from '../ui';
import { TipLabel, type TipStyle, tipFlight } from './TipLabel';
import { tipsAnimation } from './tipAnimations';

const plainTipMs = 3000;

/** What every toast of the client comes to. */
export function showNotice(text: string, style: TipStyle = {}): void {
  if (style.queue) style.queue.add(text, (next) => showTip(next, style));
  else showTip(text, style);
}

function showTip(text: string, style: TipStyle): void {
  const { labelStyle = {}, backgroundImageStyle, layout, layer = LayerId.toast, container, animator } = style;
  const label = TipLabel.create(labelStyle, backgroundImageStyle, text, layout);
  ui.manager.show(label, layer, { container });
  // Must come before the animator runs, since `tipsAnimation` moves the label at once and the
  // place is worked out from its resting `y`.
  const release = ui.room.hold(readingPlace(label, animator));
  const close = (): void => {
    release();
    ui.manager.close(label);
    label.destroy();
  };
  if (animator) animator(label, close);
  else setTimeout(close, plainTipMs);
}

/** Most tips fly up and are read before they leave the ground. */
function readingPlace({ x, y, width, height }: TipLabel, animator: TipStyle['animator']): Rectangle {
  // `y` is the label's middle. With y 640 and height 57, a flying tip starts with its bottom at
  // 868.5, and the place reaches from 754.5 down to there.
  const bottom = y + height / 2 + (animator === tipsAnimation ? tipFlight : 0);
  return { x: x - width / 2, y: bottom - 2 * height, width, height: 2 * height };
}
