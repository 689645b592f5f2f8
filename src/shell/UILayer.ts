import { UIComponent } from '#engine';

/** From the bottom up. Views on popup and system lie on a dark mask, those on loading on a clear one. */
export const LayerId = { scene: 0, main: 1, popup: 2, toast: 3, loading: 4, system: 5 } as const;
export type LayerId = (typeof LayerId)[keyof typeof LayerId];

export class UILayer extends UIComponent {
  constructor(readonly layer: number) {
    super();
    this.mouseThrough = true;
  }
}
