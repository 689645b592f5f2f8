import { LayerId } from '../UILayer';
import { ui } from '../ui';
import { TipLabel, type TipStyle } from './TipLabel';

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
  const close = (): void => {
    ui.manager.close(label);
    label.destroy();
  };
  if (animator) animator(label, close);
  else setTimeout(close, plainTipMs);
}
